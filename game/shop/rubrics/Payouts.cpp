#include "game/shop/rubrics/Payouts.h"

#include "game/shop/advanced/AdvancedShopHelper.h"

#include <algorithm>

namespace shop {

int Price::Discount() const {
    return AdvancedShopHelper::GetDiscount(static_cast<float>(Amount), static_cast<float>(OldAmount));
}

PayoutList::PayoutList(std::vector<std::shared_ptr<IPayout>> payouts, std::size_t first)
    : _payouts(std::move(payouts)), _currIdx(std::min(first, _payouts.size() - 1)) {
    for (const auto& each : _payouts) each->OnUpdate.Listen(this, [this] { OnUpdate.Fire(); });
}
void PayoutList::EndTransaction() {
    Current().EndTransaction();
    if (_currIdx + 1 < _payouts.size()) ++_currIdx;
    OnUpdate.Fire();
}
void PayoutList::OnShopUpdate() {
    for (const auto& each : _payouts) each->OnShopUpdate();
}

}  // namespace shop
