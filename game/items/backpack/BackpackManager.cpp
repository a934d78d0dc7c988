#include "game/items/backpack/BackpackManager.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/backpack/DragInventoryManagerExtendable.h"

namespace items {

ui::IPanel& BackpackManager::Main() { return _inventory; }
ui::IPanel* BackpackManager::Find(const std::string& panel) {
    for (IBackpack* each : *_panels)
        if (each->Uid() == panel && each != &_inventory) return each->IsGone() ? Find("InventoryInfoNEW") : each;
    return nullptr;
}
void BackpackManager::OnClosed(const std::string& panel) {
    if (panel == "InventoryInfoNEW")
        _statisticsInc.Fire("window.backpack.close");
    else if (panel == "DropContainer")
        _statisticsInc.Fire("dropcontainers.get");
    else if (panel == "Burner")
        _statisticsInc.Fire("window.burner.close");
    else
        _backpackClose.Fire();
}

}  // namespace items

SERVICE(items::BackpackManager)
TRAIT(items::BackpackManager, ui::RequiredPauseSettings())
TRAIT(items::BackpackManager, ui::RequiredInternetCheck())
