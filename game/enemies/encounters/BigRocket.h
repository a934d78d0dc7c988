#pragma once
// What is fired at the player in the end.

#include "engine/core/Curve.h"
#include "engine/physics/Physics.h"
#include "game/enemies/encounters/AirshipEncounterMover.h"

#include <set>

namespace engine {
class AudioClip;
class AudioSource;
class Particles;
}  // namespace engine

namespace enemies {

ENUM(EBigRocketAreaType, Close, Explode)

// It meets these on its way, the close one first.
class BigRocketArea final : public engine::Component {
public:
    using EAreaType = EBigRocketAreaType;
    FIELDS(AreaType)
    EAreaType AreaType = EAreaType::Close;
};

// Where it comes from.
class BigRocketLauncher final : public engine::Component {
public:
    FIELDS(_rocketEnemyUid)
    const std::string& RocketEnemyUid() const { return _rocketEnemyUid; }

private:
    std::string _rocketEnemyUid;
};

class AirshipEncounterBigRocketSound final : public engine::Component {
public:
    FIELDS(_launch, _explosion, _fly, _flyVolume, _audioSource)
    void PlayLaunch();  // then it roars until:
    void PlayExplosion();

private:
    void Awake() override;
    std::shared_ptr<engine::AudioClip> _launch, _explosion, _fly;
    float _flyVolume = 1, _volume = 1;
    engine::Ref<engine::AudioSource> _audioSource;
};

// Flies in a bow to its target, which moves, until something stops it.
class AirshipEncounterBigRocketMover final : public AirshipEncounterMover, public engine::ITouch {
public:
    FIELDS_AFTER(AirshipEncounterMover, _explosionParticleSystem, _rocket, _flyAnimation, _flyHeightScale, _flyXScale)
    void Listen(engine::Callback<> onExplode, engine::Callback<> onCloseToTarget);  // each comes once
    void Unlisten() { Listen({}, {}); }
    void Launch();

private:
    void Update() override;
    void OnEnter(engine::Collider& other) override;

    engine::Ref<engine::Particles> _explosionParticleSystem;
    engine::Ref<engine::SceneObject> _rocket;  // what is seen of it
    engine::Curve _flyAnimation;               // over the share of its flight
    float _flyHeightScale = 0, _flyXScale = 0;
    engine::Callback<> _onExplode, _onCloseToTarget;
    float _time = 0, _timeTotalTime = 0;  // seconds
    engine::Vector3 _startPos, _nextPos;
    std::set<EBigRocketAreaType> _met;
};

}  // namespace enemies
