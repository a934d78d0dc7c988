#include "game/building/replace/ReplacePanelView.h"

#include "engine/animation/Animator.h"
#include "engine/core/TypeName.h"
#include "engine/input/Keys.h"
#include "engine/input/Touches.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/widgets/ActionButtons.h"
#include "game/ui/widgets/SwitchButtons.h"

namespace building {

void ReplacePanelView::Listen(ReplacePanelActions actions) {
    constexpr float period = 0.05f;
    _onCancel = actions.OnCancel;
    _cancel->Listen(std::move(actions.OnCancel));
    _rotate->Listen(std::move(actions.OnRotate));
    _rotate->ListenOnHold(std::move(actions.OnHoldRotate), period);
    _replace->Listen({}, {this, [place = std::move(actions.OnReplace)](bool pressed, engine::PointerEvent*) {
                              if (pressed) place();  // and not as he lets go: his eyes have gone on by then
                          }});
    _remove->Listen(std::move(actions.OnRemove));
    _autoFinderButton->Listen(std::move(actions.OnAutoFinder));
    _getForReplace->Listen(std::move(actions.OnGetForReplace));
}
void ReplacePanelView::Unlisten() {
    for (ui::UISimpleButton* each :
         std::initializer_list<ui::UISimpleButton*>{_cancel.Get(), _rotate.Get(), _replace.Get(), _remove.Get(),
                                                    _autoFinderButton.Get(), _getForReplace.Get()})
        each->Unlisten();
    _onCancel = {};
}
void ReplacePanelView::Update() {
    if (_onCancel && GetWorld().Get<engine::BackKey>().Take()) _onCancel();
}

void ReplacePanelView::ShowChoice() {
    Object().SetActive(true);
    _cancel->Object().SetActive(true);
    for (engine::Component* each : std::initializer_list<engine::Component*>{_rotate.Get(), _replace.Get(),
                                                                             _remove.Get(), _autoFinderButton.Get()})
        each->Object().SetActive(false);
    _getForReplace->Object().SetActive(true);
}
void ReplacePanelView::ShowPiece(bool removable) {
    Object().SetActive(true);
    _cancel->Object().SetActive(true);
    _getForReplace->Object().SetActive(false);
    _rotate->Object().SetActive(true);
    _remove->Object().SetActive(removable);
    _autoFinderButton->Object().SetActive(!removable);
    _replace->Object().SetActive(true);
    SetBlinking(true);
    GetWorld().Get<engine::Touches>().RestSpot(0.4);  // it lies where "Take" was: that may have been a double click
}
void ReplacePanelView::HideCancel() { _cancel->Object().SetActive(false); }
void ReplacePanelView::SetAutoFinder(bool on) { _autoFinderButton->Set(on); }
void ReplacePanelView::BlinkGetForReplace() {
    if (_getForReplace->Object().ActiveInScene()) _getForReplace->Get<engine::Animator>()->Fire("Blink");
}
void ReplacePanelView::SetBlinking(bool on) { _replace->Get<engine::Animator>()->Set("Cond", on); }
void ReplacePanelView::SetInteractable(const std::string& uid) {
    _replace->Get<ui::InteractableComponent>()->SetComponentUid(uid);
}

}  // namespace building

COMPONENT(building::ReplacePanelView)
TYPE_NAME(building::ReplacePanelView, "Construct.Replace.View.ReplacePanel")
