#include "game/shop/popups/AdvancedShopPurchasePopupBlocks.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/descriptions/DescriptionsClicker.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace shop {

void AbstractAdvancedShopPurchasePopupBlock::Listen(engine::Callback<> close) { _okButton->Listen(std::move(close)); }
void AbstractAdvancedShopPurchasePopupBlock::Unlisten() { _okButton->Unlisten(); }

void AdvancedShopPurchasePopupOrdinaryBlock::Set(const AdvancedShopPurchasePopupValue& value) {
    _icon->SetSprite(value.Icon);
    _descr->SetText(value.Description);
    if (_ownDescr) _ownDescr->SetActive(value.Description.empty());
    if (_descriptionsClicker) _descriptionsClicker->ItemUid = value.ItemUid;
}
void AdvancedShopPurchasePopupFailBlock::Set(const AdvancedShopPurchasePopupValue& value) {
    _descr->SetText(value.Description);
}

}  // namespace shop

COMPONENT(shop::AdvancedShopPurchasePopupOrdinaryBlock)
COMPONENT(shop::AdvancedShopPurchasePopupFailBlock)
