#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"
#include "game/items/storage/StorageJson.h"

namespace actions {
class ArmsDrawer;
class Movement;
class StealthManager;
}  // namespace actions
namespace ads {
class AnalyticsRaft;
}
namespace app {
class AbTestManager;
class PlayerManager;
class StatisticsManager;
struct Die;
struct PlayerLookAt;
struct Risen;
struct StatisticsInc;
}  // namespace app
namespace assembly {
class LoadGameManager;
class SaveGameManager;
}  // namespace assembly
namespace building {
class ReplaceSignals;
}
namespace engine {
class Later;
class World;
}  // namespace engine
namespace items {
class PlayerBackpacksManager;
}
namespace ui {
class Shading;
class WindowsController;
}  // namespace ui

namespace player {

struct IHealth;

// Where the player died, and what he had on him.
struct DeathRecord {
    engine::Vector3 Position;
    std::string Location;
    int MaxHealth = 0;
    std::vector<items::CellData> Belt, Equipment, Backpack;  // all their cells
    FIELDS(Position, Location, MaxHealth, Belt, Equipment, Backpack)
    bool operator==(const DeathRecord&) const = default;
};

struct DeathControllerNeeds {
    using FromContainer = void;
    app::Die& _die;
    app::Risen& _risen;
    app::PlayerManager& _playerManager;
    assembly::LoadGameManager& _loadGame;
    assembly::SaveGameManager& _saveGame;
    app::StatisticsManager& _statisticsManager;
    app::StatisticsInc& _statisticsInc;
    ads::AnalyticsRaft& _analyticsRaft;
    items::PlayerBackpacksManager& _playerBackpacksManager;
    ui::WindowsController& _windows;
    ui::Shading& _shading;
    actions::Movement& _body;
    actions::ArmsDrawer* _arms;
    actions::StealthManager& _stealth;
    app::PlayerLookAt& _playerLookAt;
    building::ReplaceSignals& _replaceSignals;
    IHealth& _health;
    app::AbTestManager& _abTest;
    engine::Later& _later;
    engine::World& _world;
    app::SavedRecord<DeathRecord, "death.key"> _record;
};

// The player dies, is asked how he wants to come back, and does.
class DeathController final : public engine::Implements<>, DeathControllerNeeds {
public:
    explicit DeathController(DeathControllerNeeds needs);
    const DeathRecord& Record() const { return *_record; }
    void ForgetThings();  // where he lay stays known until the next death

    void OnKill();     // opens the window that asks; once until he has answered
    void OnRespawn();  // the window calls it after the choice

private:
    void OnDie(const std::string& kind);
    void Remember();
    void DeathAnimation();
    void EnableDialogCanvas(bool on);
    engine::Ref<actions::Movement> _movement;
    engine::Ref<actions::ArmsDrawer> _armsDrawer;
    bool _inKill = false;
};

}  // namespace player
