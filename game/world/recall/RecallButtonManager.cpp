/*
 * Drives the recall button on the HUD. In each Tick the manager reads the gate, the raft state,
 * the belt and the active activity anew and pushes the result into the view, which only paints it.
 * A click travels the other way, from the view's button to OnRecall, which either asks for the
 * hook or puts it away.
 */
#include "game/world/recall/RecallButtonManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/input/Keys.h"
#include "engine/scene/ComponentType.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/DurabilityDamageResolver.h"
#include "game/items/storage/IStorage.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/world/recall/RecallGate.h"
#include "game/world/recall/RecallHook.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/recall/RecallSignals.h"

namespace world {

using app::BlockMechanicsService, app::EMechanic;

void RecallButtonView::Listen(engine::Callback<> click) { _button->Listen(std::move(click)); }
void RecallButtonView::Show(bool on) {
    _button->Object().SetActive(on);
    // The hint is an object of its own, so it has to be hidden along with the button. When the
    // button is shown, SetEnable decides about the hint.
    if (!on) _hintButton->SetActive(false);
}
// A disabled button is drawn at 0.7 while the mouse is captured and at 0.33 otherwise.
void RecallButtonView::SetEnable(bool on) {
    const bool fadesAnyway = GetWorld().Get<engine::Keys>().MouseCaptured();
    _cGroup->SetAlpha(on ? 1 : fadesAnyway ? 0.7f : 0.33f);
    _button->SetIsBlocked(!on);
    _hintButton->SetActive(!on);
}
void RecallButtonView::SetIcon(const std::string& uid, bool withStamina) {
    ui::UISupport::SetSprite(_icon.Get(), uid);
    _staminaIcon->SetActive(withStamina);
}
void RecallButtonView::SetDurability(float share) {
    _durability->Object().SetActive(share > 0);
    _durability->SetFillAmount(share);
    if (_colors) _durability->SetColor(_colors->Evaluate(share));
}

void RecallButtonManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    if (_view) _view->Listen({this, &RecallButtonManager::OnRecall});
    // The block is read once here; afterwards _isOn changes only through RefreshBlock.
    _isOn = !BlockMechanicsService::IsBlocked(EMechanic::Recall);
}

// Only the first active activity counts: a hook further down the list is not taken as being in
// hand.
bool RecallButtonManager::IsHookInHand() const {
    const auto& active = _activities->ActiveActivities();
    return !active.empty() && active.front() == &*_hook;
}
void RecallButtonManager::Tick() {
    if (!_view || !_view->Running()) return;
    const bool shown = _isOn && !building::ReplaceSignals::IsReplace && !_gate.IsButtonHidden();
    _view->Show(shown);
    if (!shown) return;
    _view->SetEnable(RecallManager::OnSurface && _player->IsOutRaftNow());
    const items::Cell& held = _backpacks->GetBeltStorage().At(0);
    const bool inHand = IsHookInHand();
    // Without the hook in hand the icon is "Hook" with the stamina sign. With it, the icon comes
    // from the first belt cell, or is "Hand" when that cell is empty.
    _view->SetIcon(!inHand ? "Hook" : held.IsEmpty() ? "Hand" : held.Thing->Icon, !inHand);
    _view->SetDurability(inHand && held.Thing ? held.DurabilityPercent() : 0);
}

void RecallButtonManager::OnRecall() {
    if (BlockMechanicsService::IsBlocked(EMechanic::HudButtons)) return;
    if (IsHookInHand())
        _hook->Disable();  // also while he throws it: the portal is under way
    else if (!_activities->IsActivityNonThingUseNow())
        _enableRecall.Fire();
}

}  // namespace world

COMPONENT(world::RecallButtonView)
SERVICE(world::RecallButtonManager)
