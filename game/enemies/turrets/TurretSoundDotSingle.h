#pragma once
#include "engine/audio/AudioSource.h"

namespace enemies {

// The sounds of a burst. The motions of the gun tell when.
class TurretSoundDotSingle final : public engine::Component {
public:
    using Clip = std::shared_ptr<engine::AudioClip>;
    FIELDS(_audioSource)
    OPERATIONS(StartShoot, Shoot, StopShoot)
    void Initialize(Clip start, Clip shoot, Clip stop) {
        _startShoot = std::move(start), _shoot = std::move(shoot), _stopShoot = std::move(stop);
    }
    void StartShoot() { Play(_startShoot); }
    void Shoot() { Play(_shoot); }
    void StopShoot() { Play(_stopShoot); }

private:
    void Play(const Clip& clip) {
        if (!clip) return;
        _audioSource->SetClip(clip);
        _audioSource->Play();
    }
    engine::Ref<engine::AudioSource> _audioSource;
    Clip _startShoot, _shoot, _stopShoot;
};

}  // namespace enemies
