#include "game/items/cells/UISimpleCell.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/table/Item.h"
#include "game/npc/artefacts/RareView.h"
#include "game/ui/support/UISupport.h"

namespace items {

void UISimpleCell::Set(const items::Item& item, int quantity) {
    _item = ItemForAdd::Of(item, quantity);
    ui::UISupport::SetSprite(_icon.Get(), item.Icon);
    if (_quantity) _quantity->SetText(quantity > 1 ? engine::ToText(quantity) : "");
    Enable(true);
}
void UISimpleCell::Set(const items::Item& item, int needed, int owned) {
    Set(item, needed);
    if (_quantity)
        _quantity->SetText(
            engine::Format(owned < needed ? "<color=#F20000>{0}</color>/{1}" : "{0}/{1}", owned, needed));
}
void UISimpleCell::SetRare(int rare) {
    _item.Rare = rare;
    if (_rareView) _rareView->Show(rare);
}
void UISimpleCell::Enable(bool on) {
    if (!on) _item = {};
    if (_enabled) _enabled->SetActive(on);
    if (_disabled) _disabled->SetActive(!on);
}
void UISimpleCell::Show(bool on) { Object().SetActive(on); }

}  // namespace items

COMPONENT(items::UISimpleCell)
COMPONENT(items::UISimpleCell2)
