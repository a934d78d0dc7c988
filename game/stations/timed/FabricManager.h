#pragma once
#include "game/stations/timed/StationStorageManager.h"

namespace stations {

// Its only storage holds what it has made.
class UIFabricPanel final : public UIStationAbstractPanel {
public:
    FIELDS_AFTER(UIStationAbstractPanel)
    void OpenCraftWindow(const StationRecipe* recipe) override;  // its cells tell what comes
};

// A station that makes things out of nothing. No table row is of its kind.
class FabricManager final : public StationStorageManager {
public:
    FabricManager(UIFabricPanel* view, StationStorageManagerNeeds needs)
        : StationStorageManager(view, needs), _view(view) {}
    std::string Uid() const override { return "Fabric"; }

private:
    void Begin() override;
    void EverySecond() override;
    bool Takes(int, const items::CellContent&) const override { return false; }
    const engine::Ref<UIFabricPanel> _view;
};

}  // namespace stations
