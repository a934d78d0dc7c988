#pragma once
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "game/shop/bank/SlotView.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowPrefab.h"

#include <string>

namespace shop {
class AdvancedShopHelper;
}

namespace offers {

// Base of the windows that sell something. "No" is as large as "yes"; cross, back key and a tap beside the window mean
// the same.
class OfferWindow : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _close, _no)
    void ListenNo(engine::Callback<> no);
    void Unlisten() override;

private:
    engine::Ref<ui::UISimpleButton> _close, _no;
};

// Base of the windows that sell a single product by one button.
class OneButtonOffer : public OfferWindow {
public:
    FIELDS_AFTER(OfferWindow, _buy)
    void Listen(engine::Callback<> buy, engine::Callback<> no);
    void Unlisten() override;
    void ShowPrice(const shop::AdvancedShopHelper& products, const std::string& uid);

private:
    engine::Ref<shop::VerticalShopSlotButtons> _buy;
};

}  // namespace offers
