/*
 * Shows a thing's icon and number, and compares what is owned with what is needed when both are
 * known. The full Set first draws the plain slot and then overwrites the parts that the comparison
 * changes, so the order matters. The forms that take just an icon leave the remembered item as it
 * was.
 */
#include "game/items/cells/UIUpgradableResultSlot.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/table/Item.h"
#include "game/ui/support/UISupport.h"

namespace items {

void UIUpgradableResultSlot::Set(const items::Item& item, int count, int rare, int currentAmount) {
    _item = &item;
    Set(item.Icon, count, rare);
    // Needs a count other than 0 and a known amount. With 2 owned of 5 it is short: red number,
    // paler icon and _lack switched on. 5 of 5 is compared but not short.
    const bool isCompared = count && currentAmount != Unknown, isShort = isCompared && currentAmount < count;
    if (_lack) _lack->SetActive(isShort);
    if (_image && isCompared) _image->SetColor(engine::Color::White().WithAlpha(isShort ? _itemAlphaThenNotEnough : 1));
    if (_count && isCompared)
        _count->SetText(engine::Format(
            isShort ? "<color=#ff0000>{0}</color><color=#bdbdbd>/{1}</color>" : "{0}<color=#bdbdbd>/{1}</color>",
            currentAmount, count));
    if (auto* hint = Object().Get<ui::HintStatusComponent>()) {
        hint->SetUid(item.Uid.Uid);
        hint->SetCellAsItem();
    }
    Show(true);
}
void UIUpgradableResultSlot::Set(const std::string& icon, int quantity, int rare) {
    ui::UISupport::SetSprite(_image.Get(), icon);
    if (_count) _count->SetText(quantity > 0 ? engine::ToText(quantity) : "");
    SetRare(rare);
}
void UIUpgradableResultSlot::SetRare(int rare) {
    _rare = rare;
    if (_rareView) _rareView->Show(rare);
}
void UIUpgradableResultSlot::IconsSet(const std::string& icon) {
    ui::UISupport::SetSprite(_image.Get(), icon);
    if (_count) _count->SetText("");
}

}  // namespace items

COMPONENT(items::UIUpgradableResultSlot)
