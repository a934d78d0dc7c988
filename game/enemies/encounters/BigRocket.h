#pragma once
// The big rocket that is fired at the player at the end of the encounter.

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

// A trigger that the rocket meets on its way: first the one that tells it is close, then the one where it explodes.
class BigRocketArea final : public engine::Component {
public:
    using EAreaType = EBigRocketAreaType;
    FIELDS(AreaType)
    EAreaType AreaType = EAreaType::Close;
};

// The place from which the rocket is fired.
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
    void PlayLaunch();  // and then the roar of its flight, until the explosion
    void PlayExplosion();

private:
    void Awake() override;
    std::shared_ptr<engine::AudioClip> _launch, _explosion, _fly;
    float _flyVolume = 1, _volume = 1;
    engine::Ref<engine::AudioSource> _audioSource;
};

// Moves the rocket in a bow to its target, which moves itself, until a BigRocketArea lets it explode.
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
    engine::Curve _flyAnimation;               // how far it flies aside, over the share of its way
    float _flyHeightScale = 0, _flyXScale = 0;
    engine::Callback<> _onExplode, _onCloseToTarget;
    float _time = 0, _timeTotalTime = 0;  // seconds
    engine::Vector3 _startPos, _nextPos;
    std::set<EBigRocketAreaType> _met;
};

}  // namespace enemies
