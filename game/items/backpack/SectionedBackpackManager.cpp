/*
 * Fills the player's side of the window to suit the panel on the other side. Listen finds that
 * panel by the name in CurrentPanel, hands its sources and filter to the section manager, and only
 * then lets the base window listen.
 */
#include "game/items/backpack/SectionedBackpackManager.h"

#include "engine/container/Service.h"
#include "game/items/backpack/SectionedInventoryManager.h"

namespace items {

ui::IPanel& SectionedBackpackManager::Main() { return _inventory; }
ISectionedBackpack* SectionedBackpackManager::FindSectioned(const std::string& panel) {
    for (ISectionedBackpack* each : *_panels)
        if (each->Uid() == panel) return each;
    return nullptr;
}
void SectionedBackpackManager::Listen() {
    // Where no panel has that name, the sections keep what they had.
    if (const ISectionedBackpack* panel = FindSectioned(CurrentPanel))
        _inventory.SetContainers(panel->Sources(), panel->GetFilter());
    PanelPairWindow::Listen();  // the panel looks at what there is
}

}  // namespace items

SERVICE(items::SectionedBackpackManager)
TRAIT(items::SectionedBackpackManager, ui::RequiredInternetCheck())
TRAIT(items::SectionedBackpackManager, ui::RequiredPauseSettings())
