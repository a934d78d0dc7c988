#pragma once
#include "engine/container/Container.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct ItemsRefresh;
}
namespace items {
class SelectionManager;
enum class ArtefactOperationPlace;
struct Cell;
struct IArtefactsContainer;
}  // namespace items
namespace ui {
class WindowsController;
}

namespace npc {

struct BuyDefineManagerNeeds {
    using FromContainer = void;
    items::IArtefactsContainer& _artefacts;
    ui::WindowsController& _windows;
    items::SelectionManager& _selection;
    ads::AnalyticsRaft& _analytics;
    app::ItemsRefresh& _itemsRefresh;
};

// Has a find identified once that is paid, and offers to roll it anew as often as he likes.
class BuyDefineManager final : public engine::Implements<>, BuyDefineManagerNeeds {
public:
    explicit BuyDefineManager(BuyDefineManagerNeeds needs) : BuyDefineManagerNeeds(needs) {}
    void Define(items::Cell& cell, items::ArtefactOperationPlace place);  // asks how he wants to pay
    void OnDefine(items::Cell& cell, items::ArtefactOperationPlace place);
    void OnReroll(items::Cell& cell, items::ArtefactOperationPlace place);

private:
    void OpenRerollWindow(items::Cell& cell, items::ArtefactOperationPlace place);
};

}  // namespace npc
