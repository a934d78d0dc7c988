#pragma once
#include "game/items/backpack/IBackpack.h"
#include "game/stations/windows/UIStationAbstractPanel.h"

namespace ads {
class AdvertiseShow;
class AnalyticsManager;
}  // namespace ads
namespace engine {
class Clock;
}
namespace items {
class PlayerBackpacksManager;
class SelectionManager;
struct CellContent;
struct PutFilterData;
}  // namespace items

namespace stations {

class StationInstance;
class StationManager;

struct StationStorageManagerNeeds {
    using FromContainer = void;
    StationManager& _stationManager;
    items::SelectionManager& _selection;
    items::UIDragItem* _dragItem;
    items::PlayerBackpacksManager& _backpacks;
    ads::AdvertiseShow& _advertise;
    ads::AnalyticsManager& _analytics;
    engine::Clock& _clock;
};

// A station beside the backpack that works while one looks. The player drags things into it, and what it has made out
// of it.
class StationStorageManager : public engine::Extends<ui::AbstractPanelManager, items::IBackpack, engine::ITickable>,
                              protected StationStorageManagerNeeds {
public:
    void Attach(engine::Transform& parent) override;
    void Listen() override;
    void Unlisten() override;
    void Tick() override;

protected:
    StationStorageManager(UIStationAbstractPanel* view, StationStorageManagerNeeds needs)
        : Extends(view), StationStorageManagerNeeds(needs), _panel(view) {}
    virtual void Begin() = 0;                                                   // the panel opens
    virtual void EverySecond() {}                                               // the station has worked
    virtual void Refresh();                                                     // something was moved
    virtual bool Takes(int cell, const items::CellContent& offered) const = 0;  // into its input
    virtual bool GivesByHand() const { return true; }                           // else only all at once
    virtual void OnPut(const std::string& /*item*/) {}

    void Moved(items::IStorage& storage);  // not by a finger
    void TakeAll();
    void ShowDoubling(const std::string& placement);  // a video makes twice as much of what lies there
    bool HasMade() const;
    items::IStorage* Input() const;
    items::IStorage* Output() const;

    engine::Ref<StationInstance> _instance;

private:
    bool MayDrop(const items::PutFilterData& drop) const;
    void OnDrag(int index, items::IStorage& storage);
    const engine::Ref<UIStationAbstractPanel> _panel;
    double _next = 0;
    bool _isOpen = false;
};

}  // namespace stations
