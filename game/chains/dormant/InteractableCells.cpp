/*
 * Shows the player with a finger what to drag and where. The finger comes from outside through
 * Inject, and without it nothing is shown. Select starts a hint: Drag moves the finger from one
 * cell to another, while Rest only marks a place, and Deselect ends either. The station's
 * components also listen to an item cell, so that what the player does there counts as a click.
 */
#include "game/chains/dormant/InteractableCells.h"

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/chains/dormant/InteractableManager.h"
#include "game/items/cells/UIDragItemCell.h"
#include "game/ui/widgets/SmallViews.h"

namespace chains {

void InteractableComponentBelt::SetIsSelected(bool selected) {
    ui::InteractableComponent::SetIsSelected(selected);
    if (selected) _onSelect(ComponentUid());
}

void InteractableComponentDrag::Inject(ui::InteractableSelecterInventory* finger) { _finger = finger; }
bool InteractableComponentDrag::Show(const engine::Transform& at, bool withHand) {
    if (!_finger) return false;
    // A move still under way would pull the finger away from its new place.
    _move.Kill();
    engine::Transform& hand = _finger->GetTransform();
    if (auto* canvas = at.Object().GetAbove<engine::Canvas>()) hand.SetParent(&canvas->GetTransform());
    hand.SetLastSibling();
    // Set after the change of parent, so that the position holds whatever that change does to it.
    hand.SetPosition(at.Position());
    _finger->Finger()->SetEnabled(withHand);
    _finger->Object().SetActive(true);
    return true;
}
void InteractableComponentDrag::Drag(const engine::Transform& from, const engine::Transform& to) {
    constexpr float seconds = 2;
    if (!Show(from, true)) return;
    _move = GetWorld().Get<engine::Tweens>().Move(_finger->GetTransform(), to.Position(), seconds);
    // The end of the move calls Select, which starts the next one, so the hint repeats until
    // Deselect kills it.
    _move.SetEase(engine::Ease::InOutCubic).OnEnd(this, [this] { Select(); });
}
void InteractableComponentDrag::Rest(const engine::Transform& at) { Show(at, false); }
void InteractableComponentDrag::Deselect() {
    _move.Kill();
    if (_finger) _finger->Object().SetActive(false);
}

void InteractableComponentInventory::Set(const std::string& uid, engine::Transform& target) {
    ui::InteractableComponent::SetComponentUid(uid);
    _target = &target;
}
void InteractableComponentInventory::Select() {
    if (_target) Drag(GetTransform(), *_target);
}

void InteractableComponentStationInput::Select() {
    // The cell to drag from has the same uid without "Input": "WoodInput" leads to "Wood".
    const std::string cell = engine::Replace(ComponentUid(), "Input", "");
    const engine::SceneObject* from = _manager ? _manager->GetComponentTransform(Path(), cell) : nullptr;
    _cell = from ? from->Get<items::UIDragItemCell>() : nullptr;
    // Past this line `from` can't be null, since _cell was taken from it.
    if (!_cell) return;
    _cell->ListenEndDrag({}, {this, [this](engine::SceneObject* on) {
                                  if (on == &Object()) Click();
                              }});
    Drag(from->GetTransform(), GetTransform());
}
void InteractableComponentStationInput::Click() {
    ui::InteractableComponent::Click();
    // Otherwise a later drag onto this object would click again.
    if (_cell) _cell->UnlistenEndDrag();
}

void InteractableComponentStationOutput::Select() {
    const engine::SceneObject* at = _manager ? _manager->GetComponentTransform(Path(), ComponentUid()) : nullptr;
    auto* cell = at ? at->Get<items::UIDragItemCell>() : nullptr;
    if (!cell) return;
    // Holds a Ref and not the bare pointer, as the cell may be gone by the time of the call. It
    // stops listening before the click, so one change of the cell gives one click.
    cell->ListenSet({this, [this, from = engine::Ref<items::UIDragItemCell>(cell)] {
                         if (from) from->UnlistenSet();
                         Click();
                     }});
    Rest(at->GetTransform());
}

}  // namespace chains

COMPONENT(chains::InteractableComponentBelt)
COMPONENT(chains::InteractableComponentInventory)
COMPONENT(chains::InteractableComponentStationInput)
COMPONENT(chains::InteractableComponentStationOutput)
