#pragma once
// The controls on the screen: stick, look pad and round buttons.

#include "game/actions/hud/ScreenState.h"
#include "game/ui/widgets/HudButtons.h"
#include "game/ui/windows/Panels.h"

namespace app {
struct OpenWindow;
}
namespace framework {
class JoysPlayer;
}
namespace ui {
class UIStick;
class WindowsController;
}  // namespace ui

namespace actions {

class UITouchpad;

// What the controls do. A button without a use stays hidden.
struct HudActions {
    engine::Callback<> OnPause, OnPhoto, OnBackpack, OnCrafting, OnReplace, OnJump, OnQuest, OnMap, OnMagazine,
        OnExitGame;
    ui::UISimpleButton::IndexedPress OnPress;  // of an action button
    engine::Callback<int> OnTap;               // of one, when the finger has left it again
    ui::UISimpleButton::Press OnInteract;
    engine::Callback<> EachFrame;
};

class UIHudControlsPanel final : public ui::AbstractPanel {
public:
    void Inject(ui::WindowsController* windows, app::OpenWindow* openWindow);
    FIELDS_AFTER(ui::AbstractPanel, _questButton, _settingsButton, _photoButton, _jumpButton, _backpackButton,
                 _craftingButton, _replaceButton, _mapButton, _magazineButton, _actionButtons, _interactionButton,
                 _forWhatHeSees, _forWhatIsNear, _lookTouchpad, _moveTouchpad)

    ui::UIStick& MoveTouchpad() const { return *_moveTouchpad; }
    UITouchpad& LookTouchpad() const { return *_lookTouchpad; }

    void Listen(framework::JoysPlayer& player, HudActions actions);
    void Unlisten() override;  // the photo and interaction buttons work on

    int GetAmountActionButtons() const { return static_cast<int>(_actionButtons.size()); }
    struct Action {
        std::string Icon;
        bool Use = false;
        float Durability = 0;
        int RemainAmount = 0;
        bool Stamina = false, Ammo = false;
    };
    void SetAction(int index, const Action& action);
    void SetBlink(int index, bool blinks);
    void PressActionButton(int index);  // as by a short touch
    void ShowActionButtons(bool show);

    void SetInteractionAction(const std::string& icon, bool use);
    void SetInteractionActionUse(bool use);
    void SetInteractionActionBlink(bool blinks);
    void ShowInteractionButton(bool show, const std::string& activity = "");  // by which the story points at it
    void SetInteractionAimed(bool aimed, bool gathers);  // or it is offered wherever he looks: that has another key
    void SetInteractable(const std::string& uid);        // the name by which the story points at all action buttons

    void ShowAroundButtons(bool show);
    void SetPlayerOutRaft(bool isOut);
    void SetReplace(bool on);
    void ShowMapButton(bool show);
    void SetStamina(float segmentValue, float maxValue, float currentValue);
    void ChangeStamina(int current, int max);
    void OnScreenStateChange(ScreenState state);

private:
    using Button = engine::Ref<ui::UISimpleButton>;
    void LateUpdate() override;

    Button _questButton, _settingsButton, _photoButton, _jumpButton, _backpackButton, _craftingButton, _replaceButton,
        _mapButton, _magazineButton;
    std::vector<engine::Ref<ui::UIControlButton>> _actionButtons;
    engine::Ref<ui::UIControlButton> _interactionButton;
    engine::Ref<engine::SceneObject> _forWhatHeSees, _forWhatIsNear;  // of the interaction button: each has its key
    engine::Ref<UITouchpad> _lookTouchpad;
    engine::Ref<ui::UIStick> _moveTouchpad;

    ui::WindowsController* _windows = nullptr;
    app::OpenWindow* _openWindow = nullptr;
    HudActions _actions;
    bool _isPlayerOutRaft = false;
};

}  // namespace actions
