#include "game/shop/bank/BankManager.h"

#include "engine/container/Service.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/WindowsController.h"

namespace shop {

void BankManager::Open(std::string tab) {
    if (_alerts) _alerts->Fire("NotEnough." + tab);
}
void BankManager::Show() { _windows.Close<BankManager>(); }

}  // namespace shop

STAND_IN(shop::BankManager)
