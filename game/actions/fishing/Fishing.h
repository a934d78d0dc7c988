#pragma once
#include "engine/container/Requests.h"
#include "game/actions/activities/AActivity.h"
#include "game/actions/activities/AudioActivity.h"

namespace app {
struct AddItemGroup;
struct PlayerOnIsland;
struct StatisticsInc;
class StatisticsManager;
}  // namespace app
namespace items {
class PlayerBackpacksManager;
}
namespace loot {
class DropContainersData;
}
namespace ui {
struct AlertsShow;
struct SharkAttacked;
}  // namespace ui

namespace actions {

class ArmsDrawer;
class FishingDrawer;
class HudFishingBobber;

struct FishingNeeds {
    using FromContainer = void;
    FishingDrawer& _fishing;
    HudFishingBobber& _bobber;
    ArmsDrawer& _arms;
    engine::All<IActivity> _activities;
    items::PlayerBackpacksManager& _backpacks;
    app::AddItemGroup& _addItem;
    const loot::DropContainersData& _dropContainersData;
    ui::AlertsShow& _alertsShow;
    app::StatisticsInc& _statisticsInc;
    const app::StatisticsManager& _statistics;
    app::PlayerOnIsland& _playerOnIsland;
    ui::SharkAttacked& _sharkAttacked;
    const ArmsData& _armsData;
    world::AudioPlayer& _audioPlayer;
    engine::Random& _random;
};

// Casts a rod and takes what bites. Against a shark, and on land, the rod strikes. No installer binds it: in the game a
// rod is a mere weapon.
class Fishing final : public engine::Extends<AActivity>, FishingNeeds {
public:
    explicit Fishing(FishingNeeds needs);
    items::ThingUse Type() const override;
    bool Act(items::Cell* rod) override;
    void Disable() override;

private:
    enum class Stage { Idle, Cast, OnWater };
    bool IsWeapon() const { return _defence || _isPlayerOnIsland; }
    void OnCollide();
    void OnMiss();
    void Take(bool success);
    void End();

    AudioActivity _audioActivity;
    engine::Ref<items::Cell> _cell;
    Stage _state = Stage::Idle;
    bool _defence = false, _isPlayerOnIsland = false;
};

}  // namespace actions
