#pragma once
#include "game/ui/windows/Panels.h"

namespace items {

// A shape that turns slowly, for whoever waits.
class Items3dPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel)
};

class Items3dPanelManager final : public ui::AbstractPanelManager {
public:
    explicit Items3dPanelManager(Items3dPanel* panel) : AbstractPanelManager(panel) {}
    std::string Uid() const override { return "Item3dPanelManager"; }
    void Listen() override {}
};

}  // namespace items
