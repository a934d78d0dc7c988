#include "game/offers/missing/DublonOffers.h"

#include "engine/container/Service.h"
#include "game/app/settings/AbTestManager.h"
#include "game/offers/missing/OffersData.h"
#include "game/shop/advanced/AdvancedShopHelper.h"

#include <algorithm>

namespace offers {

class DublonOffer3WindowManager;
class DublonOfferWindowManager;

DublonOffersManager::DublonOffersManager(DublonOffersManagerNeeds needs) : DublonOffersManagerNeeds(std::move(needs)) {
    _dublons.ShowOffer.Listen(this, &DublonOffersManager::Open);
}

int DublonOffersManager::DublonsOf(const std::string& product) const {
    const auto rewards = _products.GetRewards(product);
    return rewards.empty() ? 0 : rewards.front().Amount;
}
std::string DublonOffersManager::FindRightOffer(int dublons) const {
    const std::vector<std::string>& offers = _offers.GetDublonOffers();
    const auto fits = std::ranges::find_if(offers, [&](const std::string& each) {
        return DublonsOf(each) >= dublons && !std::ranges::count(_bought->Purchased, each);
    });
    return fits == offers.end() ? offers.back() : *fits;
}

void DublonOffersManager::Open(int dublons, const std::string& placement, const engine::Callback<>& onBuy) {
    if (_abTests.GetGroupForTest("Offer_ruby") != app::AbTestGroupName::Old_offers) return;
    const std::string product = FindRightOffer(dublons);
    _windows.Window<DublonOfferWindowManager, DublonOfferWindowValue>().Fire({.PurchaseUid = product,
                                                                              .OnSuccessfulBuy = {this,
                                                                                                  [=, this] {
                                                                                                      OnBuy(product,
                                                                                                            placement);
                                                                                                      onBuy();
                                                                                                  }},
                                                                              .Placement = placement});
}
void DublonOffersManager::OnBuy(const std::string& product, const std::string& placement) {
    _bought->Purchased.push_back(product);
    _bought.Save();
    _windows.WhenGone<DublonOfferWindowManager>({this, [=, this] { OpenNext(product, placement); }});
}
void DublonOffersManager::OpenNext(const std::string& bought, const std::string& placement) {
    if (bought == _offers.GetDublonOffers().back()) return;
    _windows.Window<DublonOfferWindowManager, DublonOfferWindowValue>().Fire(
        {.PurchaseUid = FindRightOffer(DublonsOf(bought)), .OnSuccessfulBuy = {}, .Placement = placement});
}

DublonOffer3Manager::DublonOffer3Manager(money::DublonSignals dublons, app::AbTestManager& abTests,
                                         ui::WindowsController& windows) {
    dublons.ShowOffer.Listen(
        this, [&abTests, &windows](int, const std::string& placement, const engine::Callback<>& onBuy) {
            const app::AbTestGroupName group = abTests.GetGroupForTest("Offer_ruby");
            if (group == app::AbTestGroupName::New_offer || group == app::AbTestGroupName::New_Offer_Discount)
                windows.Window<DublonOffer3WindowManager, DublonOfferWindowValue>().Fire(
                    {.PurchaseUid = {}, .OnSuccessfulBuy = onBuy, .Placement = placement});
        });
}

}  // namespace offers

SERVICE(offers::DublonOffersManager)
SERVICE(offers::DublonOffer3Manager)
