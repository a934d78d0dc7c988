#include "engine/audio/SoundDevice.h"

#include "engine/audio/AudioClip.h"
#include "engine/core/Log.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>

#include <map>

namespace engine {

// A channel's own gain can't pass 1, but a mixer may ask for more: the ears hear ten times as loud, and channels a
// tenth.
constexpr float headroom = 10;

struct SoundDevice::Buffers {
    struct Entry {
        std::weak_ptr<const void> Clip;
        ALuint Name;
    };
    std::map<std::pair<const void*, int>, Entry> All;
};

SoundDevice::SoundDevice(bool sink) : _buffers(std::make_unique<Buffers>()) {
    if (sink) {
        const auto open =
            reinterpret_cast<LPALCLOOPBACKOPENDEVICESOFT>(alcGetProcAddress(nullptr, "alcLoopbackOpenDeviceSOFT"));
        _device = open ? open(nullptr) : nullptr;
    } else {
        _device = alcOpenDevice(nullptr);
    }
    if (!_device) {
        Log("No sound device: the game is silent");
        return;
    }
    const ALCint format[] = {ALC_FORMAT_CHANNELS_SOFT,
                             ALC_STEREO_SOFT,
                             ALC_FORMAT_TYPE_SOFT,
                             ALC_FLOAT_SOFT,
                             ALC_FREQUENCY,
                             AudioClip::Rate,
                             0};
    const ALCint gentle[] = {ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE, 0};  // many loud sounds at once don't crack
    _context = alcCreateContext(static_cast<ALCdevice*>(_device), sink ? format : gentle);
    alcMakeContextCurrent(static_cast<ALCcontext*>(_context));
    alDistanceModel(AL_NONE);  // the game's own distances
    alListenerf(AL_GAIN, headroom);
}

SoundDevice::~SoundDevice() {
    if (!_device) return;
    alcMakeContextCurrent(nullptr);
    alcDestroyContext(static_cast<ALCcontext*>(_context));
    alcCloseDevice(static_cast<ALCdevice*>(_device));
}

unsigned SoundDevice::BufferOf(const AudioClip& clip, int variant) {
    const std::shared_ptr<const void> samples(clip.Hold());
    std::erase_if(_buffers->All, [](auto& entry) {
        if (!entry.second.Clip.expired()) return false;
        alDeleteBuffers(1, &entry.second.Name);
        const bool gone = alGetError() == AL_NO_ERROR;  // else a channel still plays it
        return gone;
    });
    auto& entry = _buffers->All[{samples.get(), variant}];
    if (entry.Name) return entry.Name;
    entry.Clip = samples;
    alGenBuffers(1, &entry.Name);
    const auto& data = clip.Samples(variant);
    alBufferData(entry.Name, clip.Channels() == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, data.data(),
                 static_cast<ALsizei>(data.size() * sizeof data[0]), AudioClip::Rate);
    return entry.Name;
}

SoundDevice::Channel SoundDevice::Start(const AudioClip& clip, int variant, double offset, bool loop) {
    if (!_device) return 0;
    alGetError();
    Channel channel = 0;
    alGenSources(1, &channel);
    if (alGetError() != AL_NO_ERROR) return 0;  // so many sound that one more isn't missed
    alSourcei(channel, AL_BUFFER, static_cast<ALint>(BufferOf(clip, variant)));
    alSourcei(channel, AL_LOOPING, loop);
    alSourcef(channel, AL_GAIN, 0);
    if (offset > 0)
        alSourcei(channel, AL_SAMPLE_OFFSET,
                  static_cast<ALint>(offset * AudioClip::Rate) % static_cast<ALint>(clip.Frames()));
    return channel;
}

void SoundDevice::Set(Channel channel, const Sound& sound) {
    if (!channel) return;
    alSourcef(channel, AL_GAIN, std::clamp(sound.Gain / headroom, 0.f, 1.f));
    alSourcei(channel, AL_SOURCE_RELATIVE, !sound.InWorld);
    const Vector3 at = sound.InWorld ? sound.At : Vector3{};
    alSource3f(channel, AL_POSITION, at.x, at.y, -at.z);  // its space is right-handed
}

void SoundDevice::SetPaused(Channel channel, bool paused) {
    if (channel) (paused ? alSourcePause : alSourcePlay)(channel);
}

void SoundDevice::Stop(Channel channel) {
    if (!channel) return;
    alSourceStop(channel);
    alDeleteSources(1, &channel);
}

void SoundDevice::SetEars(Vector3 at, Vector3 forward, Vector3 up) {
    if (!_device) return;
    alListener3f(AL_POSITION, at.x, at.y, -at.z);
    const float way[] = {forward.x, forward.y, -forward.z, up.x, up.y, -up.z};
    alListenerfv(AL_ORIENTATION, way);
}

std::vector<float> SoundDevice::Hear(int frames) {
    std::vector<float> samples(static_cast<std::size_t>(frames) * 2);
    const auto render = reinterpret_cast<LPALCRENDERSAMPLESSOFT>(alcGetProcAddress(nullptr, "alcRenderSamplesSOFT"));
    if (_device && render) render(static_cast<ALCdevice*>(_device), samples.data(), frames);
    return samples;
}

}  // namespace engine
