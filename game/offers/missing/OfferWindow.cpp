/*
 * Wires the buttons of the offer windows: the ways to refuse share one callback, and the derived
 * Unlisten drops its own button before it calls the base.
 */
#include "game/offers/missing/OfferWindow.h"

#include "game/shop/advanced/AdvancedShopHelper.h"

namespace offers {

void OfferWindow::ListenNo(engine::Callback<> no) {
    _close->Listen(no);
    // A template may come without this button; the cross has to be there.
    if (_no) _no->Listen(no);
    ListenClose(std::move(no));
}
void OfferWindow::Unlisten() {
    _close->Unlisten();
    if (_no) _no->Unlisten();
}

void OneButtonOffer::Listen(engine::Callback<> buy, engine::Callback<> no) {
    _buy->Listen(std::move(buy));
    ListenNo(std::move(no));
}
void OneButtonOffer::Unlisten() {
    _buy->Listen({});
    OfferWindow::Unlisten();
}
void OneButtonOffer::ShowPrice(const shop::AdvancedShopHelper& products, const std::string& uid) {
    _buy->ShowPrice("", products.GetPrice(uid), products.GetOldPrice(uid), products.GetDiscount(uid));
}

}  // namespace offers
