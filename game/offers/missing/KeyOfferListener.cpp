#include "engine/container/Service.h"
#include "game/offers/missing/TryRemoveItems.h"
#include "game/ui/alerts/AlertSignals.h"

namespace offers {

// Offers keys to whoever needs one. None are sold yet: it only says so.
class KeyOfferListener final : public engine::Implements<> {
public:
    KeyOfferListener(KeyOfferNeed& need, ui::AlertsShow& alerts) : _alerts(alerts) {
        need.Listen(this, &KeyOfferListener::OnNeed);
    }

private:
    void OnNeed(const IngredientData& data) {
        _alerts.Fire("NotEnough.Key");
        data.OnNotEnough();
    }
    ui::AlertsShow& _alerts;
};

}  // namespace offers

STAND_IN(offers::KeyOfferListener)
