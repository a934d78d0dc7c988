#pragma once
#include "engine/physics/Physics.h"
#include "game/actions/activities/AActivity.h"

namespace app {
class ResourceManager;
struct ExtraSettings;
struct PressButton;
}  // namespace app
namespace creatures {
struct EnemyTargetCreate;
struct IEnemyTarget;
}  // namespace creatures
namespace items {
class PlayerBackpacksManager;
}
namespace ui {
struct AlertsShow;
}
namespace world {
struct MapLocationUnload;
}

namespace actions {

class ArmsDrawer;
class FxSpawner;
class Movement;
struct NoiseHappened;

struct BaitNeeds {
    using FromContainer = void;
    ArmsDrawer& _arms;
    Movement& _movement;
    FxSpawner& _fx;
    items::PlayerBackpacksManager& _backpacks;
    app::ResourceManager& _resources;
    const app::ExtraSettings& _extraSettings;
    app::PressButton& _pressButton;
    ui::AlertsShow& _alertsShow;
    creatures::EnemyTargetCreate& _enemyTargetCreate;
    NoiseHappened& _noiseHappened;
    world::MapLocationUnload& _mapLocationUnload;
    engine::World& _world;
};

// Throws what draws enemies off.
class Bait final : public engine::Extends<AActivity>, BaitNeeds {
public:
    explicit Bait(BaitNeeds needs);
    items::ThingUse Type() const override;
    bool Act(items::Cell* cell) override;

private:
    void Throw(items::Cell& cell);
    void CreateWorkItem(const items::Item& item, int durability);
    void OnActivate(engine::SceneObject& bait, int durability);
    void OnDestroy(creatures::IEnemyTarget& target);
};

// On a thrown bait. It is live from the first thing that it touches, and gone when the player leaves it behind.
class BaitActivator final : public engine::Component, public engine::ITouch {
public:
    void Listen(engine::Callback<engine::SceneObject&> onActivate) { _onActivate = std::move(onActivate); }
    void SetDestroyParameters(float maxDistance, Movement& player);
    engine::Stream<> Sounds;  // in each frame in which it is live

private:
    void Update() override;
    void OnTouch(engine::Collider& other, engine::Vector3 point) override;
    engine::Callback<engine::SceneObject&> _onActivate;
    engine::Ref<Movement> _player;
    float _maxDistance = 0;  // metres
    bool _isActivate = false;
};

}  // namespace actions
