#pragma once
// Finds the enemies of a level, starts and stops them as the player comes by, and tells them when he hits them.

#include "engine/container/Container.h"
#include "engine/container/Requests.h"

namespace engine {
class Clock;
class Later;
class SceneObject;
class World;
}  // namespace engine

namespace gunfight {

struct GunFightEventSignal;
struct GunFightFlyMessageSignal;
class GunFightEnemyControllerService;
class GunFightEnemyData;
class GunFightPause;
struct GunFightScoreEventSignal;
class GunFightSettings;
class GunFightTarget;
struct GunFightTargetHitSignal;
class GunFightTrigger;
struct IGunFightEnemyControllerState;
struct IGunFightEnemyTarget;

struct GunFightEnemyInitNeeds {
    using FromContainer = void;
    GunFightEnemyData& _data;
    IGunFightEnemyTarget& _target;
    engine::All<IGunFightEnemyControllerState> _states;
    GunFightEnemyControllerService& _enemies;
    engine::Clock& _clock;
    engine::World& _world;
};

class AGunFightEnemyInitSystem
    : public engine::Implements<engine::IInitializable, engine::ITickable, engine::IDisposable>,
      protected GunFightEnemyInitNeeds {
public:
    void Initialize() override;
    void Tick() override;
    void Dispose() override;

protected:
    explicit AGunFightEnemyInitSystem(GunFightEnemyInitNeeds needs) : GunFightEnemyInitNeeds(std::move(needs)) {}
    virtual ~AGunFightEnemyInitSystem() = default;
    virtual engine::SceneObject& GetRoot() const = 0;  // below which they stand
};

class GunFightEnemyInitSystem final : public AGunFightEnemyInitSystem {
public:
    GunFightEnemyInitSystem(GunFightEnemyInitNeeds needs, GunFightPause& pause)
        : AGunFightEnemyInitSystem(std::move(needs)), _pause(pause) {}
    void Initialize() override;  // hides those who wait for a trigger
    void Tick() override;

private:
    engine::SceneObject& GetRoot() const override;
    GunFightPause& _pause;
};

class GunFightEnemyActivationSystem final : public engine::Implements<> {
public:
    GunFightEnemyActivationSystem(GunFightEventSignal& events, GunFightEnemyControllerService& enemies,
                                  engine::Later& later);

private:
    void OnEvent(GunFightTrigger& trigger);
    GunFightEnemyControllerService& _enemies;
    engine::Later& _later;
};

struct GunFightEnemyReceiveDamageNeeds {
    using FromContainer = void;
    GunFightEnemyControllerService& _enemies;
    GunFightScoreEventSignal& _scoreEvent;
    GunFightSettings& _settings;
    GunFightFlyMessageSignal& _flyMessage;
};
class GunFightEnemyReceiveDamageSystem final : public engine::Implements<>, GunFightEnemyReceiveDamageNeeds {
public:
    GunFightEnemyReceiveDamageSystem(GunFightTargetHitSignal& targetHit, GunFightEnemyReceiveDamageNeeds needs);

private:
    void OnHit(GunFightTarget& target);
};

}  // namespace gunfight
