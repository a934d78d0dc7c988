#pragma once
#include "game/ui/windows/Panels.h"

namespace items {

// A panel that the backpack window can show beside the backpack. It is opened by the panel's Uid:
//
//     windows.Window<items::BackpackManager, std::string>().Fire("InventoryInfoNEW");
struct IBackpack : virtual ui::IPanel {
    virtual bool IsGone() const { return false; }  // what it shows is gone: the character sheet takes its place
};

}  // namespace items
