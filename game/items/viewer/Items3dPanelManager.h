#pragma once
#include "game/ui/windows/Panels.h"

namespace items {

class Items3dPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel)
};

// Shows a thing of the game to whoever waits.
class Items3dPanelManager final : public ui::AbstractPanelManager {
public:
    explicit Items3dPanelManager(Items3dPanel* panel) : AbstractPanelManager(panel) {}
    std::string Uid() const override { return "Item3dPanelManager"; }
    void Listen() override {}
};

}  // namespace items
