#include "engine/container/Service.h"
#include "game/offers/missing/TryRemoveItems.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/WindowsController.h"

namespace ui {
class AlertAttentionPopupManager;
}

namespace offers {

// Offers keys to whoever needs one. None are sold yet: it only says so. Under a window that stays nobody would see a
// banner.
class KeyOfferListener final : public engine::Implements<> {
public:
    KeyOfferListener(KeyOfferNeed& need, ui::AlertsShow& alerts, ui::WindowsController& windows)
        : _alerts(alerts), _popup(windows.Window<ui::AlertAttentionPopupManager, std::string>()) {
        need.Listen(this, &KeyOfferListener::OnNeed);
    }

private:
    void OnNeed(const IngredientData& data) {
        if (!data.OnNotEnough) return _popup.Fire("NoKeys");
        _alerts.Fire("NotEnough.Key");
        data.OnNotEnough();
    }
    ui::AlertsShow& _alerts;
    const ui::OpenSignal<std::string> _popup;
};

}  // namespace offers

STAND_IN(offers::KeyOfferListener)
