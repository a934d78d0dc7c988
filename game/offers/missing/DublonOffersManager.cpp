#include "game/offers/missing/DublonOffersManager.h"

#include "engine/container/Service.h"
#include "game/offers/dublons/DublonSignals.h"

namespace ui {
class AlertAttentionPopupManager;
}

namespace offers {

DublonOffersManager::DublonOffersManager(dublon::ShowOffer& showOffer, ui::WindowsController& windows)
    : _showOffer(showOffer), _popup(windows.Window<ui::AlertAttentionPopupManager, std::string>()) {}
void DublonOffersManager::Initialize() {
    _showOffer.Listen(this, [this](int, const std::string&, const engine::Callback<>&) { _popup.Fire("NoDublons"); });
}

}  // namespace offers

STAND_IN(offers::DublonOffersManager)
