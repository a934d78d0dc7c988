#include "game/actions/hud/StealthButton.h"

#include "engine/gui/Canvas.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/body/IFallInsuranceSystem.h"
#include "game/actions/body/StealthManager.h"
#include "game/actions/places/FootStepController.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/ui/widgets/SwitchButtons.h"

namespace actions {

void StealthButtonView::SetEnable(bool on) { _cGroup->SetAlpha(on ? 1 : 0.33f); }
void StealthButtonView::SetButtonState(bool on) { _button->Set(on); }
void StealthButtonView::Listen(const engine::Callback<>& click) { _button->Listen(click); }

StealthButtonManager::StealthButtonManager(StealthButtonView* view, StealthButtonManagerNeeds needs)
    : Extends(view), StealthButtonManagerNeeds(needs) {
    if (!_view) return;
    const auto show = [this](bool on) { return [this, on] { _view->Object().SetActive(on); }; };
    _initReplace.Listen(this, show(false));
    _craftBuilding.Listen(this, show(false));
    _resetReplace.Listen(this, show(true));
    _stealthEnable.Listen(_view.Get(), &StealthButtonView::SetButtonState);
    _inWaterNow.Listen(this, &StealthButtonManager::OnWater);
}

void StealthButtonManager::Attach(engine::Transform& parent) {
    if (!_view) return;
    _view->Attach(parent);
    _view->GetTransform().SetLastSibling();
    _view->Listen({this, &StealthButtonManager::OnClick});
}

void StealthButtonManager::OnClick() {
    if (!_fallInsurance.IsReturning() && !FootStepController::IsWaterNow) _stealthManager.Switch();
}
void StealthButtonManager::OnWater(bool inWater) {
    if (StealthManager::IsStealth) _stealthManager.Set(false);
    _view->SetEnable(!inWater);
}

}  // namespace actions

COMPONENT(actions::StealthButtonView)
SERVICE(actions::StealthButtonManager)
