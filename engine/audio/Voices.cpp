#include "engine/audio/Voices.h"

#include "engine/audio/AudioSource.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

namespace engine {

constexpr double latency = 0.3;  // seconds by which a device may lag behind the clock
constexpr double unheard = 0.1;  // so late a sound still begins with its first beat, which is what one hears of a blow

Audio::Voices::~Voices() { SetDevice(nullptr); }

double Audio::Voices::Now() const { return (_haltedAt >= 0 ? _haltedAt : _audio.GetWorld().GetClock().Real()) - _lost; }

bool Audio::Voices::Ended(const Voice& voice) const {
    const bool loops = voice.Own && voice.Source->Loop();
    return !loops && voice.PausedAt < 0 && Now() >= voice.Begins + voice.Clip->Length() - 1e-9;
}

void Audio::Voices::Start(Sound sound) {
    Voice& voice = _all.emplace_back();
    static_cast<Sound&>(voice) = std::move(sound);
    voice.Begins = Now() + voice.Delay;
    voice.Variant = static_cast<int>(_started++) % voice.Clip->Variants();
    Sing(voice);
}

// Gives the voice a channel once it has begun and its samples are there; then it joins in where it should be by now.
void Audio::Voices::Sing(Voice& voice) {
    const double heard = Now() - voice.Begins;
    if (!_device || voice.Channel || heard < 0 || voice.PausedAt >= 0 || _haltedAt >= 0 || !voice.Clip->Ready()) return;
    voice.Channel =
        _device->Start(voice.Clip, voice.Variant, heard < unheard ? 0 : heard, voice.Own && voice.Source->Loop());
    Hear(voice);
    _device->SetPaused(voice.Channel, false);
}

void Audio::Voices::Silence(Voice& voice) {
    if (_device) _device->Stop(std::exchange(voice.Channel, 0));
}

void Audio::Voices::Hear(Voice& voice) {
    const AudioSource& source = *voice.Source;
    float gain = source.Mute() ? 0 : (voice.Own ? source.Volume() : voice.Volume) * _audio.Volume();
    if (MixerGroup* group = source.Output()) gain *= group->GetMixer().Gain();
    const Vector3 at = source.GetTransform().Position();
    if (source.InWorld()) {
        const float left =
            Clamp01((source.Far() - Distance(at, _earsAt)) / std::max(source.Far() - source.Near(), 1e-3f));
        gain *= left * left;
    }
    _device->Set(voice.Channel, {gain, source.InWorld(), at});
}

void Audio::Voices::End(const AudioSource& source, bool ownOnly) {
    std::erase_if(_all, [&](Voice& voice) {
        if (voice.Source != &source || (ownOnly && !voice.Own)) return false;
        Silence(voice);
        return true;
    });
}

void Audio::Voices::SetPaused(const AudioSource& source, bool paused) {
    for (Voice& voice : _all) {
        if (voice.Source != &source || (voice.PausedAt >= 0) == paused) continue;
        if (paused) {
            if (Ended(voice)) continue;
            voice.PausedAt = Now();
            Silence(voice);
        } else {
            voice.Begins += Now() - std::exchange(voice.PausedAt, -1);
            Sing(voice);
        }
    }
}

void Audio::Voices::Relooped(const AudioSource& source) {
    for (Voice& voice : _all) {
        if (voice.Source != &source || !voice.Own) continue;
        // What has looped ends with the round it is in.
        if (!source.Loop() && Now() > voice.Begins)
            voice.Begins += std::floor((Now() - voice.Begins) / voice.Clip->Length()) * voice.Clip->Length();
        Silence(voice);
        Sing(voice);
    }
}

bool Audio::Voices::IsPlaying(const AudioSource& source) const {
    return std::any_of(_all.begin(), _all.end(), [&](const Voice& voice) {
        return voice.Source == &source && voice.PausedAt < 0 && !Ended(voice);
    });
}

void Audio::Voices::Halt() {
    const bool halted = _folded || _audio.Paused();
    if (halted == (_haltedAt >= 0)) return;
    const double real = _audio.GetWorld().GetClock().Real();
    if (halted)
        _haltedAt = real;
    else
        _lost += real - std::exchange(_haltedAt, -1);
    for (Voice& voice : _all)
        if (_device && voice.Channel) _device->SetPaused(voice.Channel, halted);
}

void Audio::Voices::SetFolded(bool folded) {
    _folded = folded;
    Halt();
}

void Audio::Voices::SetDevice(std::unique_ptr<SoundDevice> device) {
    for (Voice& voice : _all) Silence(voice);
    for (auto& [channel, until] : _leaving) _device->Stop(channel);
    _leaving.clear();
    _device = std::move(device);
}

void Audio::Voices::Update() {
    const double real = _audio.GetWorld().GetClock().Real();
    std::erase_if(_all, [&](const Voice& voice) {
        if (!Ended(voice)) return false;
        if (voice.Channel) _leaving.emplace_back(voice.Channel, real + latency);
        return true;
    });
    if (!_device) return;
    _device->Feed();
    std::erase_if(_leaving, [&](auto& leaving) {
        if (real < leaving.second) return false;
        _device->Stop(leaving.first);
        return true;
    });
    const Component* ears = Ears.empty() ? static_cast<const Component*>(Camera::Main(_audio.GetWorld())) : Ears.back();
    if (ears) {
        const Transform& place = ears->GetTransform();
        _earsAt = place.Position();
        _device->SetEars(_earsAt, place.Forward(), place.Up());
    }
    for (Voice& voice : _all)
        if (voice.Channel)
            Hear(voice);
        else
            Sing(voice);
}

}  // namespace engine
