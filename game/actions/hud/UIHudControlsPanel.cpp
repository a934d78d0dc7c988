#include "game/actions/hud/UIHudControlsPanel.h"

#include "engine/input/Keys.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Later.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/UITouchpad.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/SaveFlags.h"
#include "game/ui/controls/UIStick.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/windows/WindowsController.h"

namespace actions {
namespace {

constexpr double ShortTouch = 0.1;

void Show(const engine::Ref<ui::UISimpleButton>& button, bool show) {
    if (button) button->Object().SetActive(show);
}
void Name(const engine::Component& button, const std::string& uid) {
    if (auto* target = button.Get<ui::InteractableComponent>()) target->SetComponentUid(uid);
}
void Bind(const engine::Ref<ui::UISimpleButton>& button, const engine::Callback<>& action) {
    if (!button) return;
    button->Listen(action);
    if (!action) Show(button, false);
}

}  // namespace

void UIHudControlsPanel::Inject(ui::WindowsController* windows, app::OpenWindow* openWindow) {
    _windows = windows;
    _openWindow = openWindow;
}

void UIHudControlsPanel::Listen(framework::JoysPlayer& player, HudActions actions) {
    _actions = std::move(actions);
    if (_openWindow) _openWindow->Fire("Shop", false);
    Bind(_questButton, _actions.OnQuest);
    if (_jumpButton)  // as his thumb comes down, however late he lifts it
        _jumpButton->Listen({}, {this, [this](bool pressed, engine::PointerEvent*) {
                                     if (pressed) _actions.OnJump();
                                 }});
    Bind(_settingsButton, _actions.OnPause);
    Bind(_photoButton, _actions.OnPhoto);
    Bind(_backpackButton, _actions.OnBackpack);
    Bind(_craftingButton, _actions.OnCrafting);
    Bind(_replaceButton, _actions.OnReplace);
    Bind(_mapButton, _actions.OnMap);
    Bind(_magazineButton, _actions.OnMagazine);
    if (_interactionButton) _interactionButton->Listen({}, _actions.OnInteract);
    for (int i = 0; i < GetAmountActionButtons(); ++i) {
        _actionButtons[i]->Listen(i, _actions.OnPress);
        _actionButtons[i]->Listen(_actions.OnTap, i);
    }
    _lookTouchpad->Listen({this, [&player](float x) { player.Yaw.Set(x); }},
                          {this, [&player](float y) { player.Pitch.Set(y); }});
    _moveTouchpad->Listen({this, [&player](float x) { player.Sideways.Set(x); }},
                          {this, [&player](float y) { player.Straight.Set(y); }});
}

void UIHudControlsPanel::Unlisten() {
    for (const Button* button : {&_questButton, &_jumpButton, &_mapButton, &_settingsButton, &_backpackButton,
                                 &_craftingButton, &_replaceButton, &_magazineButton})
        if (*button) (*button)->Unlisten();
    for (const auto& button : _actionButtons) button->Unlisten();
    _lookTouchpad->StopMove();
    _lookTouchpad->Unlisten();
    _moveTouchpad->StopMove();
    _moveTouchpad->Unlisten();
}

// A window that the back key has closed has taken the key: Take answers false then.
void UIHudControlsPanel::LateUpdate() {
    _actions.EachFrame();
    auto& back = GetWorld().Get<engine::BackKey>();
    const bool isMeant = _windows && _windows->OpenWindows() == 1 && back.Take();
    if (isMeant && !back.IsSecondHalf()) _actions.OnExitGame();  // whose first half closed a window or words
}

void UIHudControlsPanel::SetAction(int index, const Action& action) {
    ui::UIControlButton& button = *_actionButtons[index];
    button.SetSprite(ui::UISupport::GetSprite(GetWorld(), action.Icon), action.Use);
    button.SetDurability(action.Durability);
    button.SetRemainAmount(action.RemainAmount);
    button.ShowStamina(action.Stamina);
    button.SetAmmo(action.Ammo);
}
void UIHudControlsPanel::SetBlink(int index, bool blinks) { _actionButtons[index]->Blink(blinks); }
void UIHudControlsPanel::PressActionButton(int index) {
    ui::UIControlButton& button = *_actionButtons[index];
    const auto press = std::make_shared<engine::PointerEvent>();  // it ends with the touch, as a finger's
    button.OnPointerDown(*press);
    GetWorld().Get<engine::Later>().In(&button, ShortTouch, [press, &button] { button.OnPointerUp(*press); });
}
void UIHudControlsPanel::ShowActionButtons(bool show) {
    for (const auto& button : _actionButtons)  // in the sandbox he has no pockets, only his hand
        button->Show(show && (!app::SaveFlags::SandboxEnabled || button == _actionButtons.front()), {});
}

void UIHudControlsPanel::SetInteractionAction(const std::string& icon, bool use) {
    if (_interactionButton) _interactionButton->SetSprite(ui::UISupport::GetSprite(GetWorld(), icon), use);
}
void UIHudControlsPanel::SetInteractionActionUse(bool use) {
    if (_interactionButton) _interactionButton->SetUse(use);
}
void UIHudControlsPanel::SetInteractionActionBlink(bool blinks) {
    if (_interactionButton) _interactionButton->Blink(blinks);
}
void UIHudControlsPanel::ShowInteractionButton(bool show, const std::string& activity) {
    if (!_interactionButton) return;
    if (!activity.empty()) Name(*_interactionButton, "InteractionButton_" + activity);
    _interactionButton->Show(show, {});
}
void UIHudControlsPanel::SetInteractionAimed(bool aimed, bool gathers) {
    if (_forWhatHeSees) _forWhatHeSees->SetActive(aimed), _forWhatHeSees->Child("Gathers")->SetActive(gathers);
    if (_forWhatIsNear) _forWhatIsNear->SetActive(!aimed);
}
void UIHudControlsPanel::SetInteractable(const std::string& uid) {
    for (const auto& button : _actionButtons) Name(*button, uid);
}

void UIHudControlsPanel::ShowAroundButtons(bool show) {
    Show(_backpackButton, show && _actions.OnBackpack);
    Show(_craftingButton, static_cast<bool>(_actions.OnCrafting));  // also while he builds: the next piece is another
    Show(_photoButton, show && _actions.OnPhoto);
    Show(_settingsButton, show && _actions.OnPause);
    Show(_jumpButton, show);
    SetReplace(show);
}
void UIHudControlsPanel::SetPlayerOutRaft(bool isOut) {
    _isPlayerOutRaft = isOut;
    SetReplace(true);
}
void UIHudControlsPanel::SetReplace(bool on) {
    using app::BlockMechanicsService, app::EMechanic;
    Show(_replaceButton, on && !_isPlayerOutRaft && !BlockMechanicsService::IsBlocked(EMechanic::StationReplace));
}
void UIHudControlsPanel::ShowMapButton(bool show) { Show(_mapButton, show); }
void UIHudControlsPanel::SetStamina(float segmentValue, float maxValue, float currentValue) {
    if (!_actionButtons.empty()) _actionButtons.front()->SetStamina(segmentValue, maxValue, currentValue);
}
void UIHudControlsPanel::ChangeStamina(int current, int max) {
    if (!_actionButtons.empty()) _actionButtons.front()->ChangeStamina(current, max);
}
void UIHudControlsPanel::OnScreenStateChange(ScreenState state) {
    if (state != ScreenState::None) _moveTouchpad->StopMove();
}

}  // namespace actions

COMPONENT(actions::UIHudControlsPanel)
