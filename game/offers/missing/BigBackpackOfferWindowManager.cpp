#include "game/offers/missing/BigBackpackOfferWindowManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/table/Items.h"
#include "game/items/wearing/EquipmentSlots.h"
#include "game/offers/missing/OfferSales.h"
#include "game/offers/missing/OffersData.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/ui/windows/WindowsController.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

namespace offers {

void BigBackpackOfferWindow::Set(const std::string& header, const std::string& description) {
    _header->SetText(header);
    _description->SetText(description);
}

void BigBackpackOfferWindowManager::Show() {
    AbstractWindowManager::Show();
    _analytics.OfferShowed(_offers.BigBackpackOfferName());
}
void BigBackpackOfferWindowManager::Listen() {
    const std::string& uid = _offers.BigBackpackOfferName();
    _view->Listen({this, &BigBackpackOfferWindowManager::OnBuy}, {this, [this] { CloseSelf(); }});
    _view->Set(_products.GetHeader(uid), _products.GetMainText(uid));
    _view->ShowPrice(_products, uid);
}
void BigBackpackOfferWindowManager::OnBuy() {
    CloseSelf();
    _sales.Buy(_offers.BigBackpackOfferName(), "shop", {});
}

struct BackpacksOfferListenerNeeds {
    using FromContainer = void;
    items::BackpacksOfferNeed& _need;
    OffersData& _offers;
    items::PlayerBackpacksManager& _backpacks;
    items::EquipmentSlots& _equipmentSlots;
    items::Items& _items;
    ui::WindowsController& _windows;
    ui::WindowsOpenSequencer& _sequencer;
};

// Told each time that something finds no room: offers the backpack every few times, and to nobody who has it or wears a
// larger one.
class BackpacksOfferListener final : public engine::Implements<>, BackpacksOfferListenerNeeds {
public:
    explicit BackpacksOfferListener(BackpacksOfferListenerNeeds needs) : BackpacksOfferListenerNeeds(needs) {
        _need.Listen(this, &BackpacksOfferListener::OnNeed);
    }

private:
    void OnNeed(bool necessarily) {
        const bool isDue = necessarily || _asked % _offers.RepeatBigBackpackOffer() == 0;
        ++_asked;
        // He may have been offered the largest one just before, and sees that as soon as he shuts the chest.
        if (!isDue || !IsOfUse() || _sequencer.IsAnyWaiting()) return;
        if (necessarily) return _windows.Window<BigBackpackOfferWindowManager>().Fire();
        _sequencer.AddSoon([this](bool isInTime) {  // who gathers has his hands full, and may put one on meanwhile
            if (isInTime && IsOfUse()) _windows.Window<BigBackpackOfferWindowManager>().Fire();
        });
    }
    bool IsOfUse() const {
        const std::string backpack = "BigBackpack";
        return !_backpacks.GetLargeBackpack().Count(backpack) && _equipmentSlots.HasPlaceFor(*_items.Get(backpack));
    }
    int _asked = 0;
};

}  // namespace offers

COMPONENT(offers::BigBackpackOfferWindow)
SERVICE(offers::BigBackpackOfferWindowManager)
TRAIT(offers::BigBackpackOfferWindowManager, ui::RequiredPauseSettings())
SERVICE(offers::BackpacksOfferListener)
