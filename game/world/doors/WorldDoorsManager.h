#pragma once
#include "engine/container/Container.h"
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace app {
struct StatisticsAdd;
struct StatisticsHappened;
}  // namespace app
namespace markers {
class SceneMarkerSystem;
}
namespace ui {
struct AlertsShow;
class WindowsController;
}  // namespace ui

namespace world {

struct MapLocationCreated;
struct MapLocationDestroyed;
struct WorldDoorClick;
class WorldDoorComponent;
class WorldDoorsSaver;

struct WorldDoorValue {
    std::string Uid;
    std::string NotEnoughAlertUid;             // the alert for a player who closes the window unpaid
    std::string ActivationKey;                 // from this event on it can be opened
    bool SendOpenKeyBeforeOpenAction = false;  // else once it stands open
    std::string ClickKey, OpenKey;             // what happens, for quests
    std::string Lock;                          // row of LongUnlockData: what the door asks for in place of a key
    FIELDS(Uid, NotEnoughAlertUid, ActivationKey, SendOpenKeyBeforeOpenAction, ClickKey, OpenKey, Lock)
};
class WorldDoorsData final : public engine::Trackable {
public:
    FIELDS(_list)
    const WorldDoorValue* Get(const std::string& uid) const;
    const WorldDoorValue* GetByActivationKey(const std::string& key) const;

private:
    std::vector<WorldDoorValue> _list;
};

struct WorldDoorsManagerNeeds {
    using FromContainer = void;
    WorldDoorsData& _data;
    WorldDoorsSaver& _saver;
    markers::SceneMarkerSystem& _markers;
    ui::WindowsController& _windows;
    ui::AlertsShow& _alertsShow;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsHappened& _statisticsHappened;
    MapLocationCreated& _mapLocationCreated;
    MapLocationDestroyed& _mapLocationDestroyed;
    WorldDoorClick& _worldDoorClick;
};

// The story activates a door. A key, dublons or a video then open it for good, or the things that its lock asks for.
class WorldDoorsManager final : public engine::Implements<>, WorldDoorsManagerNeeds {
public:
    explicit WorldDoorsManager(WorldDoorsManagerNeeds needs);
    void SetActive(const std::string& uid);  // from now on it can be opened

private:
    void Refresh(WorldDoorComponent& door);
    void OnClick(WorldDoorComponent& door);
    void OnRepair(const std::string& lock);
    void Open(WorldDoorComponent& door, const WorldDoorValue& row);
    void Tell(const WorldDoorValue& row);
    std::vector<engine::Ref<WorldDoorComponent>> _doors;  // of the present place
};

}  // namespace world
