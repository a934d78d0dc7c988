#pragma once
#include "engine/container/Container.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct ItemsRefresh;
}
namespace framework {
struct IDataService;
}
namespace items {
class SelectionManager;
enum class ArtefactOperationPlace;
struct Cell;
}  // namespace items
namespace ui {
class WindowsController;
}

namespace npc {

struct RepairArtefactManagerNeeds {
    using FromContainer = void;
    ui::WindowsController& _windows;
    items::SelectionManager& _selection;
    ads::AnalyticsRaft& _analytics;
    framework::IDataService& _dataService;
    app::ItemsRefresh& _itemsRefresh;
};

// Has a find mended once that is paid.
class RepairArtefactManager final : public engine::Implements<>, RepairArtefactManagerNeeds {
public:
    explicit RepairArtefactManager(RepairArtefactManagerNeeds needs) : RepairArtefactManagerNeeds(needs) {}
    void OpenRepairWindow(items::Cell& cell);  // asks how he wants to pay
    void OnRepair(items::Cell& cell, items::ArtefactOperationPlace place);
};

}  // namespace npc
