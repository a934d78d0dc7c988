#pragma once
#include "engine/container/Requests.h"
#include "engine/core/Global.h"
#include "game/items/backpack/IBackpack.h"
#include "game/items/backpack/PanelPairWindow.h"

namespace app {
struct BackpackClose;
}

namespace items {

class DragInventoryManagerExtendable;

// The backpack beside a panel: the character sheet, what was found, a chest, a bag, a station.
class BackpackManager final : public PanelPairWindow {
public:
    static inline engine::Global<std::string> CurrentPanel{"", engine::Renew::WithScene};  // empty while it is closed

    BackpackManager(UIBackpackView* view, PanelPairWindowNeeds needs, engine::Lazy<engine::All<IBackpack>> panels,
                    DragInventoryManagerExtendable& inventory, app::BackpackClose& backpackClose)
        : PanelPairWindow(view, needs, "window.open.backpack"),
          _panels(std::move(panels)),
          _inventory(inventory),
          _backpackClose(backpackClose) {}

private:
    ui::IPanel& Main() override;
    ui::IPanel* Find(const std::string& panel) override;
    void OnShown(const std::string& panel) override { CurrentPanel = panel; }
    void OnClosed(const std::string& panel) override;

    engine::Lazy<engine::All<IBackpack>> _panels;
    DragInventoryManagerExtendable& _inventory;
    app::BackpackClose& _backpackClose;
};

}  // namespace items
