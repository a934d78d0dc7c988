#pragma once
// A player who wants to pay more dublons than he has is offered some. His group of the test "Offer_ruby" decides
// whether he sees the pack that fits, or three of them.

#include "game/app/save/SavedRecord.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/WindowsController.h"

#include <string>
#include <vector>

namespace app {
class AbTestManager;
}
namespace shop {
class AdvancedShopHelper;
}

namespace offers {

class OffersData;

struct DublonOfferWindowValue {
    std::string PurchaseUid;  // none where the window chooses itself
    engine::Callback<> OnSuccessfulBuy;
    std::string Placement;
};

struct AlreadyPurchasedDublonOffers {
    std::vector<std::string> Purchased;
    FIELDS(Purchased)
    bool operator==(const AlreadyPurchasedDublonOffers&) const = default;
};

struct DublonOffersManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<AlreadyPurchasedDublonOffers, "dublons.offer.buy"> _bought;
    money::DublonSignals _dublons;
    OffersData& _offers;
    shop::AdvancedShopHelper& _products;
    app::AbTestManager& _abTests;
    ui::WindowsController& _windows;
};

// Offers the pack that fits, and once he has bought it the next larger one.
class DublonOffersManager final : public engine::Implements<>, DublonOffersManagerNeeds {
public:
    explicit DublonOffersManager(DublonOffersManagerNeeds needs);
    // The first that is large enough and that he hasn't bought here before; else the last.
    std::string FindRightOffer(int dublons) const;

private:
    void Open(int dublons, const std::string& placement, const engine::Callback<>& onBuy);
    void OnBuy(const std::string& product, const std::string& placement);
    void OpenNext(const std::string& bought, const std::string& placement);
    int DublonsOf(const std::string& product) const;
};

// Offers three packs.
class DublonOffer3Manager final : public engine::Implements<> {
public:
    DublonOffer3Manager(money::DublonSignals dublons, app::AbTestManager& abTests, ui::WindowsController& windows);
};

}  // namespace offers
