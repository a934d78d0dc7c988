/*
 * Shows one thing with its icon, number and rarity, and remembers it for whoever asks the cell.
 * The other forms of Set lead to the first, which fills everything and turns the cell on last.
 */
#include "game/items/cells/UISimpleCell.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/table/Item.h"
#include "game/ui/support/UISupport.h"

namespace items {

void UISimpleCell::Set(const ItemForAdd& thing) {
    _item = thing;
    SetIcon(thing.Icon);
    SetQuantity(thing.Quantity > 1 ? engine::ToText(thing.Quantity) : "");
    SetRare(thing.Rare);
    Enable(true);
}
void UISimpleCell::Set(const items::Item& item, int quantity) { Set(ItemForAdd::Of(item, quantity)); }
void UISimpleCell::Set(const items::Item& item, int needed, int owned) {
    Set(item, needed);
    // Replaces the number that Set has just written: 2 of 5 gives a red 2 before the /5, while 5
    // of 5 stays plain.
    SetQuantity(engine::Format(owned < needed ? "<color=#F20000>{0}</color>/{1}" : "{0}/{1}", owned, needed));
}
void UISimpleCell::SetIcon(const std::string& icon) { ui::UISupport::SetSprite(_icon.Get(), icon); }
void UISimpleCell::SetQuantity(const std::string& text) {
    if (_quantity) _quantity->SetText(text);
}
void UISimpleCell::SetRare(int rare) {
    // Keeps the remembered thing in step with the rarity on view.
    _item.Rare = rare;
    if (_rareView) _rareView->Show(rare);
}
void UISimpleCell::Enable(bool on) {
    // Forgotten too, so that Item doesn't return what is no longer shown.
    if (!on) _item = {};
    if (_enabled) _enabled->SetActive(on);
    if (_disabled) _disabled->SetActive(!on);
}
void UISimpleCell::Show(bool on) { Object().SetActive(on); }

}  // namespace items

COMPONENT(items::UISimpleCell)
COMPONENT(items::UISimpleCell2)
