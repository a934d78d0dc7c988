#include "game/shop/bank/BankDoor.h"

#include "engine/container/Service.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/shop/rubrics/ShopTypes.h"
#include "game/ui/windows/WindowsController.h"

namespace ui {
class AlertAttentionPopupManager;
}

namespace shop {

class BankManager;

std::string TabOf(money::CoinsType type) {
    switch (type) {
        case money::CoinsType::Ferrite:
            return Constants::RUBRIC_EQUIPMENT;
        case money::CoinsType::Soft:
            return Constants::RUBRIC_SOFT_CURRENCY;
        default:
            return Constants::RUBRIC_HARD_CURRENCY;
    }
}

void BankDoor::Open(const std::string& tab) {
    if (!app::BlockMechanicsService::IsBlocked(app::EMechanic::Shop))
        return _windows.Window<BankManager, std::string>().Fire(tab);
    _windows.Window<ui::AlertAttentionPopupManager, std::string>().Fire(
        tab == Constants::RUBRIC_SOFT_CURRENCY ? "NoCoins"
        : tab == Constants::RUBRIC_EQUIPMENT   ? "NoFerrite"
                                               : "NoShop");
}

}  // namespace shop

SERVICE(shop::BankDoor)
