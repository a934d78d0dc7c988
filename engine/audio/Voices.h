#pragma once
// Everything that sounds now. For the engine's own code.

#include "engine/audio/Audio.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/SoundDevice.h"

#include <vector>

namespace engine {

class AudioSource;

class Audio::Voices final {
public:
    explicit Voices(Audio& audio) : _audio(audio) {}
    ~Voices();

    struct Sound {
        AudioSource* Source = nullptr;
        std::shared_ptr<AudioClip> Clip;
        bool Own = false;  // the source's own clip: it follows the source's volume and loop
        float Volume = 1;  // of a one-shot
        double Delay = 0;
    };
    void Start(Sound sound);
    void End(const AudioSource& source, bool ownOnly = false);
    void SetPaused(const AudioSource& source, bool paused);
    void Relooped(const AudioSource& source);
    bool IsPlaying(const AudioSource& source) const;

    void Halt();  // the game's pause or the device's fold has begun or ended
    void SetFolded(bool folded);
    void SetDevice(std::unique_ptr<SoundDevice> device);
    void Update();

    std::vector<AudioListener*> Ears;  // the last one hears

private:
    struct Voice : Sound {
        double Begins = 0;     // in the time of sounds, which stands still while all is halted
        double PausedAt = -1;  // in that time; -1: it isn't paused
        int Variant = 0;
        SoundDevice::Channel Channel = 0;
    };
    double Now() const;
    bool Ended(const Voice& voice) const;
    void Sing(Voice& voice);
    void Silence(Voice& voice);
    void Hear(Voice& voice);

    Audio& _audio;
    std::unique_ptr<SoundDevice> _device;
    std::vector<Voice> _all;
    std::vector<std::pair<SoundDevice::Channel, double>> _leaving;  // ended by the clock, not yet on the device
    double _lost = 0, _haltedAt = -1;
    bool _folded = false;
    unsigned _started = 0;
    Vector3 _earsAt;
};

}  // namespace engine
