#include "game/shop/cells/UISpecificCell.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/table/Item.h"
#include "game/ui/support/UISupport.h"

namespace shop {

void UISpecificCell::Set(const items::Item& item, int quantity, int rare) {
    ui::UISupport::SetSprite(_icon.Get(), item.Icon.empty() ? item.Uid.Uid : item.Icon);
    _quantity->SetText(quantity > 1 ? engine::ToText(quantity) : "");
    _rare->Show(rare);
}
void UISpecificCell::SetDurability(int shown, int max, int old) {
    const auto share = [max](int value) { return max > 0 ? static_cast<float>(value) / static_cast<float>(max) : 0; };
    _oldWear->Object().SetActive(max > 0);
    _wear->SetFillAmount(share(shown));
    _oldWear->SetFillAmount(share(old));
    _broken->SetActive(shown == -1 || old == -1);
}

}  // namespace shop

COMPONENT(shop::UISpecificCell)
