#pragma once
// Opens a popup that tells what was bought, given or refused:
//
//     _windows.Window<shop::AdvancedShopPurchasePopupManager, shop::AdvancedShopPurchasePopupValue>().Fire(
//         {.Type = Fail, .Description = text});

#include "engine/core/Fields.h"

#include <memory>
#include <string>

namespace engine {
struct Sprite;
}

namespace shop {

ENUM(AdvancedShopPurchasePopupType, Ordinary, Dublons, Fail, Reward, Special)

struct AdvancedShopPurchasePopupValue {
    AdvancedShopPurchasePopupType Type = AdvancedShopPurchasePopupType::Ordinary;
    std::shared_ptr<engine::Sprite> Icon;
    std::string Description;
    std::string ItemUid;         // the item that it is about
    engine::Callback<> OnClose;  // not called when the player goes on to the mail
    bool NeedShowcase = false;   // a big picture in place of a text
};

}  // namespace shop
