/*
 * Plays clips through OpenAL, on the default device or into memory. Start only prepares a channel:
 * Set gives it its volume and place, and SetPaused with false makes it sound. Clips in memory
 * share one buffer for each variant, kept in Buffers; clips on the disk get a Stream with buffers
 * of their own, which Feed refills as they are heard. Stop gives back the channel and its stream.
 */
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

static ALenum FormatOf(const AudioClip& clip) { return clip.Channels() == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16; }

struct SoundDevice::Buffers {
    struct Entry {
        // Doesn't keep the samples alive; once they are gone, BufferOf may delete the buffer.
        std::weak_ptr<const void> Clip;
        ALuint Name;
    };
    std::map<std::pair<const void*, int>, Entry> All;
};

// What is read next lies ready for some seconds, so that music plays on while a scene loads.
struct SoundDevice::Stream {
    // Five pieces of two seconds: ten seconds lie ready.
    static constexpr int Pieces = 5, Frames = 2 * AudioClip::Rate;
    std::shared_ptr<const AudioClip> Clip;
    bool Loop = false;
    std::int64_t Next = 0;  // frame
    ALuint Buffers[Pieces] = {};

    void Queue(Channel channel, ALuint buffer) {
        // At the end, a clip that doesn't loop queues nothing more, and the channel stops by
        // itself when the rest is heard. A loop goes on from its first frame, in a new piece.
        if (Next == Clip->Frames()) {
            if (!Loop) return;
            Next = 0;
        }
        const std::vector<std::int16_t> samples = Clip->Read(Next, Frames);
        // The last piece is shorter, so Next lands exactly on the end, which the comparison above
        // relies on.
        Next = std::min(Next + Frames, Clip->Frames());
        alBufferData(buffer, FormatOf(*Clip), samples.data(), static_cast<ALsizei>(samples.size() * sizeof samples[0]),
                     AudioClip::Rate);
        alSourceQueueBuffers(channel, 1, &buffer);
    }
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
    // The calls below, and all later ones to channels and buffers, go to the current context.
    alcMakeContextCurrent(static_cast<ALCcontext*>(_context));
    alDistanceModel(AL_NONE);  // the game's own distances
    alListenerf(AL_GAIN, headroom);
}

SoundDevice::~SoundDevice() {
    if (!_device) return;
    // A context may not be current when it is destroyed, and the device closes only after its
    // contexts are gone.
    alcMakeContextCurrent(nullptr);
    alcDestroyContext(static_cast<ALCcontext*>(_context));
    alcCloseDevice(static_cast<ALCdevice*>(_device));
}

unsigned SoundDevice::BufferOf(const AudioClip& clip, int variant) {
    const std::shared_ptr<const void> samples(clip.Hold());
    // Unused buffers are looked for only here, when another is asked for. One that can't be
    // deleted yet stays in the map and is tried again the next time.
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
    // OpenAL copies the samples, so they needn't outlive this call.
    alBufferData(entry.Name, FormatOf(clip), data.data(), static_cast<ALsizei>(data.size() * sizeof data[0]),
                 AudioClip::Rate);
    return entry.Name;
}

SoundDevice::Channel SoundDevice::Start(const std::shared_ptr<const AudioClip>& clip, int variant, double offset,
                                        bool loop) {
    if (!_device) return 0;
    // Clears an older error, which would else be taken for a failure to make the channel.
    alGetError();
    Channel channel = 0;
    alGenSources(1, &channel);
    if (alGetError() != AL_NO_ERROR) return 0;  // so many sound that one more isn't missed
    alSourcef(channel, AL_GAIN, 0);
    // An offset past the end goes round: 12.5 seconds into a clip of 10 starts at frame 110250,
    // second 2.5.
    const std::int64_t first = static_cast<std::int64_t>(offset * AudioClip::Rate) % clip->Frames();
    if (clip->OnDisk()) {
        Stream& stream = _streams[channel] = {clip, loop, first};
        alGenBuffers(Stream::Pieces, stream.Buffers);
        // A stream loops in Queue, so AL_LOOPING stays off for it; it would repeat only the pieces
        // that are queued.
        for (const ALuint buffer : stream.Buffers) stream.Queue(channel, buffer);
        return channel;
    }
    alSourcei(channel, AL_BUFFER, static_cast<ALint>(BufferOf(*clip, variant)));
    alSourcei(channel, AL_LOOPING, loop);
    if (offset > 0) alSourcei(channel, AL_SAMPLE_OFFSET, static_cast<ALint>(first));
    return channel;
}

void SoundDevice::Feed() {
    for (auto& [channel, stream] : _streams) {
        ALint heard = 0, state = 0;
        alGetSourcei(channel, AL_BUFFERS_PROCESSED, &heard);
        // Nothing heard to its end means no buffer is free to refill.
        if (!heard) continue;
        alGetSourcei(channel, AL_SOURCE_STATE, &state);
        for (ALuint buffer = 0; heard > 0; --heard) {
            alSourceUnqueueBuffers(channel, 1, &buffer);
            stream.Queue(channel, buffer);
        }
        ALint waiting = 0;
        alGetSourcei(channel, AL_BUFFERS_QUEUED, &waiting);
        // A paused channel isn't woken, and one that ended with nothing left to queue stays
        // stopped.
        if (state == AL_STOPPED && waiting) alSourcePlay(channel);  // it has run dry
    }
}

void SoundDevice::Set(Channel channel, const Sound& sound) {
    if (!channel) return;
    // A gain of 2 becomes 0.2 here and 2 again at the ears. Above 10 nothing more is gained.
    alSourcef(channel, AL_GAIN, std::clamp(sound.Gain / headroom, 0.f, 1.f));
    // What isn't in the world lies at the listener's own place and moves along, so it is heard the
    // same everywhere.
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
    // The channel goes before its stream's buffers, since OpenAL refuses to delete a buffer that
    // is still queued.
    alDeleteSources(1, &channel);
    if (auto stream = _streams.extract(channel)) alDeleteBuffers(Stream::Pieces, stream.mapped().Buffers);
}

void SoundDevice::SetEars(Vector3 at, Vector3 forward, Vector3 up) {
    if (!_device) return;
    alListener3f(AL_POSITION, at.x, at.y, -at.z);
    const float way[] = {forward.x, forward.y, -forward.z, up.x, up.y, -up.z};
    alListenerfv(AL_ORIENTATION, way);
}

std::vector<float> SoundDevice::Hear(int frames) {
    // Without a device this stays as it is: silence of the length asked for.
    std::vector<float> samples(static_cast<std::size_t>(frames) * 2);
    const auto render = reinterpret_cast<LPALCRENDERSAMPLESSOFT>(alcGetProcAddress(nullptr, "alcRenderSamplesSOFT"));
    if (_device && render) render(static_cast<ALCdevice*>(_device), samples.data(), frames);
    return samples;
}

}  // namespace engine
