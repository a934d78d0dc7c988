#include "game/shop/rubrics/Products.h"

#include "game/offers/timeoffers/TimeOfferState.h"
#include "game/shop/lootboxes/FundedBoxShop.h"

#include <cmath>

namespace shop {
namespace {

// Four of a kind fill four cells.
std::vector<items::ItemForAdd> OneByOne(const items::ItemsForAdd& idols) {
    std::vector<items::ItemForAdd> each;
    for (items::ItemForAdd idol : idols.Items) {
        const int count = std::exchange(idol.Quantity, 1);
        each.insert(each.end(), count, idol);
    }
    return each;
}

}  // namespace

ProductShowcase CurrencyProduct::Show() const { return {.Amount = Amount, .OldAmount = OldAmount}; }
void CurrencyProduct::SetPurchased() {
    if (!OldAmount) return;
    Amount = std::exchange(OldAmount, 0);
    OnUpdate.Fire();
}

ProductShowcase ItemsPackProduct::Show() const {
    return {.Items = Items.Items, .DescriptionLocalization = DescriptionLocalization};
}
ProductShowcase LootBoxProduct::Show() const {
    return {.Items = Items.Items, .DescriptionLocalization = DescriptionLocalization, .Amount = Count};
}
ProductShowcase FundedBoxProduct::Show() const { return {.Items = _container.GetPrizes().Items}; }
ProductShowcase IdolProduct::Show() const { return {.Items = OneByOne(Idols)}; }

TimeOfferProduct::TimeOfferProduct(IRewardService<TimeOfferProduct>& service,
                                   std::shared_ptr<offers::TimeOfferState> state)
    : AProduct(service), State(std::move(state)) {
    State->ObservableShowTime.OnChange(this, [this](float) { OnUpdate.Fire(); });
    State->ObservableLimit.OnChange(this, [this](int) { OnUpdate.Fire(); });
}
ProductShowcase TimeOfferProduct::Show() const {
    return {.Items = AreIdols ? OneByOne(Items) : Items.Items,
            .DescriptionLocalization = Items.Items.empty() ? State->Settings.DescriptionLocalizationKey : "",
            .SecondsLeft = static_cast<int>(std::nearbyint(*State->ObservableShowTime)),
            .PurchasesLeft = *State->ObservableLimit,
            .MaxPurchases = State->Settings.Limit};
}

}  // namespace shop
