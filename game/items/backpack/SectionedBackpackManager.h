/*
 * Joins two panels in one window: the sections of what the player owns, which stay the same object
 * throughout, and one of several lock panels, found by its uid. The base class asks for them
 * through Main and Find and reports the shown one through OnShown. The name kept there is what
 * Listen later uses to choose the sections.
 */
#pragma once
#include "engine/container/Requests.h"
#include "engine/core/Global.h"
#include "game/items/backpack/ISectionedBackpack.h"
#include "game/items/backpack/PanelPairWindow.h"

namespace items {

class SectionedInventoryManager;

// Shows all that the player owns, beside a lock that takes some of it.
class SectionedBackpackManager final : public PanelPairWindow {
public:
    static inline engine::Global<std::string> CurrentPanel{"", engine::Renew::WithScene};  // empty while it is closed

    SectionedBackpackManager(UISectionedBackpackView* view, PanelPairWindowNeeds needs,
                             engine::Lazy<engine::All<ISectionedBackpack>> panels, SectionedInventoryManager& inventory)
        : PanelPairWindow(view, needs, "window.open.sectionedbackpack"),
          _panels(std::move(panels)),
          _inventory(inventory) {}
    void Listen() override;

private:
    ui::IPanel& Main() override;
    ui::IPanel* Find(const std::string& panel) override { return FindSectioned(panel); }
    ISectionedBackpack* FindSectioned(const std::string& panel);
    // Has to come before Listen, which looks the panel up by this name.
    void OnShown(const std::string& panel) override { CurrentPanel = panel; }

    engine::Lazy<engine::All<ISectionedBackpack>> _panels;
    SectionedInventoryManager& _inventory;
};

}  // namespace items
