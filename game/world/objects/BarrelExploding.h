#pragma once
#include "engine/core/Signal.h"
#include "engine/scene/Component.h"

namespace creatures {
class FightPause;
}
namespace engine {
class AudioClip;
class AudioSource;
class Particles;
}  // namespace engine

namespace world {

// What a barrel sounds like.
class BarrelExplodingSound final : public engine::Component {
public:
    FIELDS(_audioSource, _hitSound, _burningSound, _explosionSound)
    void PlayHit() { Play(_hitSound, false); }
    void PlayBurn() { Play(_burningSound, true); }
    void PlayExplode() { Play(_explosionSound, false); }
    void StopSound();

private:
    void Play(const std::shared_ptr<engine::AudioClip>& clip, bool loop);
    engine::Ref<engine::AudioSource> _audioSource;
    std::shared_ptr<engine::AudioClip> _hitSound, _burningSound, _explosionSound;
};

// A barrel that burns from the first hit on, and explodes after a while, or after some more hits. Its fuse rests with
// the fights.
class BarrelExploding final : public engine::Component {
public:
    FIELDS(_damageFull, _damagePartial, _damageRadiusFull, _damageRadiusPartial, _explosionHitCount, _explosionDelay,
           _fireParticle, _explosionParticle, _sound)
    void Inject(const creatures::FightPause& pause) { _pause = &pause; }
    float DamageFull() const { return _damageFull; }
    float DamagePartial() const { return _damagePartial; }
    float RadiusFull() const { return _damageRadiusFull; }
    float RadiusPartial() const { return _damageRadiusPartial; }

    void Hit();
    void TriggerExplode() { Burn(0.5f); }  // another one close by went up
    void TriggerFire() {
        if (_fuse <= 0) Burn(_explosionDelay);
    }
    engine::Signal<BarrelExploding&> OnExploded;

private:
    void OnEnable() override;  // he comes back to a place that he left while it burned
    void Update() override;
    void Burn(float seconds);
    void Explode();

    float _damageFull = 100, _damagePartial = 40, _damageRadiusFull = 3, _damageRadiusPartial = 6;  // metres
    int _explosionHitCount = 3;
    float _explosionDelay = 4;  // seconds
    engine::Ref<engine::Particles> _fireParticle, _explosionParticle;
    engine::Ref<BarrelExplodingSound> _sound;
    int _currentHits = 0;
    const creatures::FightPause* _pause = nullptr;
    float _fuse = 0;  // seconds; 0: it doesn't burn
};

}  // namespace world
