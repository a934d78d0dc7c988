/*
 * Flies the rocket from where it stands to its target, with the sounds that belong to it. Launch
 * fixes the flight time, Update moves the rocket along its bow, and the trigger areas it enters
 * tell the listener that it is close or has exploded. The target must be set before Launch, which
 * measures the distance to it.
 */
#include "game/enemies/encounters/BigRocket.h"

#include "engine/audio/AudioSource.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Particles.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

namespace enemies {

// Kept because the flight changes the volume of the same source; the explosion gets this one back.
void AirshipEncounterBigRocketSound::Awake() { _volume = _audioSource->Volume(); }
void AirshipEncounterBigRocketSound::PlayLaunch() {
    if (_launch) _audioSource->PlayOnce(_launch);
    if (!_fly) return;
    _audioSource->SetVolume(_flyVolume);
    _audioSource->SetLoop(true);
    _audioSource->SetClip(_fly);
    // The loop waits for the length of the launch sound, so the two follow each other.
    _audioSource->Play(_launch ? static_cast<float>(_launch->Length()) : 0);
}
void AirshipEncounterBigRocketSound::PlayExplosion() {
    _audioSource->Stop();
    _audioSource->SetVolume(_volume);
    if (_explosion) _audioSource->PlayOnce(_explosion);
}

void AirshipEncounterBigRocketMover::Listen(engine::Callback<> onExplode, engine::Callback<> onCloseToTarget) {
    _onExplode = std::move(onExplode), _onCloseToTarget = std::move(onCloseToTarget);
}
void AirshipEncounterBigRocketMover::Launch() {
    _startPos = _nextPos = GetTransform().Position();
    // 100 metres at speed 20 give 5 seconds. The time stays fixed while the target moves; without
    // speed it is 0, and Update leaves the rocket where it is.
    _timeTotalTime = _speed > 0 ? Distance(_startPos, _target->Position()) / _speed : 0;
    if (auto* sound = Get<AirshipEncounterBigRocketSound>()) sound->PlayLaunch();
}
void AirshipEncounterBigRocketMover::Update() {
    if (!_target || _isPause || _timeTotalTime <= 0) return;
    // Takes the point worked out in the last frame; the next one is needed now to turn the nose
    // towards it.
    GetTransform().SetPosition(_nextPos);
    _time += GetWorld().GetClock().Delta();
    const float share = _time / _timeTotalTime, bow = _flyAnimation(share);
    // The straight way plus the bow: halfway from (0,0,0) to (100,0,0), with a curve value of 1, a
    // height scale of 10 and no x scale, this is (50,10,0).
    _nextPos = _startPos + (_target->Position() - _startPos) * engine::Clamp01(share) +
               engine::Vector3{bow * _flyXScale, bow * _flyHeightScale, 0};
    if (Distance(_nextPos, GetTransform().Position()) > 0) GetTransform().LookAt(_nextPos);
}
void AirshipEncounterBigRocketMover::OnEnter(engine::Collider& other) {
    const auto* area = other.Get<BigRocketArea>();
    // Each kind of area counts once, however often the rocket enters one.
    if (!area || !_met.insert(area->AreaType).second) return;
    if (area->AreaType == EBigRocketAreaType::Close) return _onCloseToTarget();
    if (_explosionParticleSystem) _explosionParticleSystem->Play();
    if (_rocket) _rocket->SetActive(false);
    if (auto* sound = Get<AirshipEncounterBigRocketSound>()) sound->PlayExplosion();
    _onExplode();
}

}  // namespace enemies

COMPONENT(enemies::BigRocketArea)
COMPONENT(enemies::BigRocketLauncher)
COMPONENT(enemies::AirshipEncounterBigRocketSound)
COMPONENT(enemies::AirshipEncounterBigRocketMover)
