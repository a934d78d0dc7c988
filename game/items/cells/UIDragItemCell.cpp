/*
 * Draws a player's cell and skips most of the work when the same content is already shown. Set
 * compares the cell with a copy taken at the last drawing; Clear drops that copy and brings back
 * the background and the number wanted here. Changes of durability come back to Set through a
 * callback left in the cell.
 */
#include "game/items/cells/UIDragItemCell.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Graphic.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/artefacts/ArtefactLevelView.h"
#include "game/items/artefacts/ArtefactValue.h"
#include "game/items/artefacts/ArtefactsFromTables.h"
#include "game/items/artefacts/DurabilityView.h"
#include "game/items/artefacts/IArtefactsContainer.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/artefacts/StarsView.h"
#include "game/items/cells/CellSetIcon.h"
#include "game/items/cells/UIDragItem.h"
#include "game/ui/support/UISupport.h"

namespace items {

void UIDragItemCell::Set(items::Cell& cell) {
    // Stands before the early return, so a change in availability shows even if the content is the
    // same.
    if (_group) _group->SetAlpha(cell.IsAvailable() ? 1 : 0.35f);
    if (_active && _cell == &cell && _shown == cell) return;
    AbstractDragCell::Set(cell);
    _shown = cell;
    if (!cell.Thing) return;
    if (_label && !cell.Thing->Stackable()) _label->SetText("");
    if (_iconBacground) _iconBacground->SetEnabled(false);
    SetArtefactLevel(cell);
    ShowDurability(cell);
    // The callback stays in the cell after this call, so it checks that the cell still exists and
    // that this widget hasn't moved on to another one.
    if (cell.Durability > 0)
        cell.OnUpdateDurability = {this, [this, shown = engine::Ref<items::Cell>(&cell)] {
                                       if (shown && _cell == shown) Set(*shown);
                                   }};
    // Reached after a real change with a thing in the cell; repeated or empty content returns
    // earlier.
    _onSet();
}
void UIDragItemCell::ShowDurability(const items::Cell& cell) {
    if (_durability) _durability->Refresh(cell.DurabilityPercent());
}
void UIDragItemCell::SetArtefactLevel(const items::Cell& cell) {
    if (!_levelView) return;
    const bool isFind = cell.Rare > 0 && ArtefactsFromTables::IsArtefact(*cell.Thing);
    const ArtefactValue* value = _artefactsContainer ? _artefactsContainer->Get(cell.ArtefactUnique) : nullptr;
    _levelView->Object().SetActive(isFind);
    // An artefact without a stored value is shown at level 0.
    if (isFind) _levelView->Set(value ? value->Level : 0);
}
void UIDragItemCell::ShowBlocked(bool blocked) {
    if (_backBlocked) _backBlocked->SetActive(blocked);
}
void UIDragItemCell::Clear() {
    AbstractDragCell::Clear();
    _shown = {};
    if (_durability) _durability->Refresh(0);
    if (_levelView) _levelView->Object().SetActive(false);
    // An image without a sprite stays off, as there is nothing to draw.
    if (_iconBacground) _iconBacground->SetEnabled(_iconBacground->Sprite() != nullptr);
    if (_label) _label->SetText(_wanted);
    if (_group) _group->SetAlpha(1);
}

void UIDragItemCell::SetBackground(const std::string& icon, const std::string& count) {
    // Kept even while a thing covers it, because Clear writes it once the cell is empty.
    _wanted = count;
    if (_label && !_active) _label->SetText(_wanted);
    if (!_iconBacground || _iconBacground->SpriteName() == icon) return;
    ui::UISupport::SetSprite(_iconBacground.Get(), icon);
    _iconBacground->SetEnabled(!_active && !icon.empty());
}
void UIDragItemCell::SetBlink(bool on) {
    if (_blink) _blink->SetActive(on);
}

}  // namespace items

COMPONENT(items::UIDragItemCell)
