/*
 * Declares the falling box, which the enemy code can handle like any other enemy. It needs Inject
 * before Init and SetBox, since both use the injected signals and random source. Update then moves
 * it until it lands or breaks, and the flags at the end hold how far it has come.
 */
#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/loot/airdrops/AirdropContainers.h"

namespace actions {
struct PlayerDoesDamage;
}
namespace app {
struct StatisticsAdd;
}
namespace enemies {
struct IndependentEnemyDespawned;
struct IndependentEnemyDyed;
}  // namespace enemies
namespace engine {
class AudioClip;
}
namespace ui {
struct Pause;
}
namespace world {
struct DownToSurface;
struct MapLocationLoad;
}  // namespace world

namespace loot {

struct AirdropBoxDestroyed;

struct AirdropBoxNeeds {
    using FromContainer = void;
    actions::PlayerDoesDamage& _playerDoesDamage;
    ui::Pause& _pause;
    enemies::IndependentEnemyDyed& _dyed;
    enemies::IndependentEnemyDespawned& _despawned;
    app::StatisticsAdd& _statisticsAdd;
    AirdropBoxDestroyed& _airdropBoxDestroyed;
    world::DownToSurface& _downToSurface;
    world::MapLocationLoad& _mapLocationLoad;
    engine::Random& _random;
};

// A box under a parachute. The first hit of the player breaks it, and he has what was in it. What falls too far, lies
// about for half a minute or is left behind goes to pieces for nobody.
class AirdropBoxEnemyManager final : public engine::Component,
                                     public engine::ITouch,
                                     public enemies::IIndependentEnemyManager,
                                     public creatures::IEnemyModel {
public:
    // The bundle consists of references, so it can be neither made empty nor assigned later.
    // Holding it by pointer lets the component exist before it is injected.
    void Inject(AirdropBoxNeeds needs) { _needs = std::make_shared<AirdropBoxNeeds>(needs); }
    FIELDS(_parachute, _particles, _breakSounds)
    void SetBox(float speed, BoxData box, float distanceToEnd);

    const std::shared_ptr<creatures::EnemyModel>& Model() const override { return _model; }
    void SetModel(std::shared_ptr<creatures::EnemyModel> model) override { _model = std::move(model); }
    std::string GetUid() const override;
    void Init() override;
    // True as well for a box that broke without the player.
    bool IsDead() const override { return _isBroken; }
    engine::Vector3 GetPosition() const override;
    bool IsAggressive() const override { return false; }
    engine::SceneObject* SceneObject() const override { return &Object(); }
    // Stops the fall and the sway in Update; a hit still breaks a paused box.
    void SetPause(bool isPause) override { _isPause = isPause; }
    world::LocationInteractionObject* LocationInteractionObject() const override { return nullptr; }
    // There is no health to set: one hit of whatever strength is enough.
    void SetHealth(float) override {}

private:
    void Update() override;
    void OnEnter(engine::Collider& other) override;
    void Land();
    void Break(bool byPlayer);

    engine::Ref<engine::SceneObject> _parachute, _particles;  // what flies about when it breaks
    std::vector<std::shared_ptr<engine::AudioClip>> _breakSounds;

    std::shared_ptr<AirdropBoxNeeds> _needs;
    std::shared_ptr<creatures::EnemyModel> _model;
    BoxData _box;
    // The distance is what is left to fall, counted down by Update. At its initial 0 the first
    // unpaused Update would break the box, so SetBox has to come before that.
    float _speed = 0, _distanceToEnd = 0;
    // Once set, _hasLanded and _isBroken stay so; a box is not used again.
    bool _isPause = false, _hasLanded = false, _isBroken = false;
};

}  // namespace loot
