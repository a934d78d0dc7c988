#include "game/shop/rubrics/PurchaseService.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/shop/bank/BankDoor.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/rubrics/Payouts.h"
#include "game/shop/rubrics/Products.h"
#include "game/shop/rubrics/RubricsState.h"

namespace shop {

// The answer may come after the slot has left its shelf: until then the callbacks hold it.
void PurchaseService::Purchase(const std::shared_ptr<Slot>& slot, engine::Callback<> onClosed,
                               engine::Callback<int> onFail) {
    const std::string payoutUid = slot->Payout->Uid();
    const auto paid = [this, slot, payoutUid, onClosed = std::move(onClosed)](bool withDiscount) {
        _analytics.SendShopPurchase(slot->RubricUid, payoutUid, withDiscount);
        _mail.TakeNews();  // what came before belongs to no purchase
        slot->Product->GiveReward(onClosed, payoutUid);
        slot->Payout->EndTransaction();
        if (IVerticalRubric* rubric = _rubricsState.Find(slot->RubricUid)) rubric->OnPurchased(slot);
    };
    const auto failed = [slot, onFail = std::move(onFail)](int missing) { onFail(missing); };
    slot->Payout->Pay({this, paid}, {this, failed});
}

void PurchaseService::Continue(const std::shared_ptr<Slot>& slot, int missing, engine::Callback<> onRefused) {
    if (slot->Payout->Uid().ends_with(".Soft")) return _bank.Open(Constants::RUBRIC_SOFT_CURRENCY);
    const std::shared_ptr<Slot> pack = PackOf(missing);
    if (!pack) return _bank.Open(Constants::RUBRIC_HARD_CURRENCY);
    Purchase(pack, {this, [this, slot] { Purchase(slot); }},
             {this, [onRefused = std::move(onRefused)](int) { onRefused(); }});
}
std::shared_ptr<Slot> PurchaseService::PackOf(int dublons) const {
    const IVerticalRubric* rubric = _rubricsState.Find(Constants::RUBRIC_HARD_CURRENCY);
    if (!rubric) return nullptr;
    for (const auto& each : rubric->Slots()) {
        const auto* product = dynamic_cast<const CurrencyProduct*>(each->Product.get());
        if (product && product->Amount >= dublons && each->Payout->Uid().ends_with(".Real")) return each;
    }
    return nullptr;
}

}  // namespace shop

SERVICE(shop::PurchaseService)
