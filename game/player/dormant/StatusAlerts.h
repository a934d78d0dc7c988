/*
 * Pairs each warning window with a manager: the view holds the buttons and texts, and the manager
 * holds the services and decides where a click leads. Callbacks go into the view through Listen
 * and are dropped by Unlisten, so a view never needs to know its manager. Both managers are
 * pop-ups and have a private Close, reached through those callbacks, that does more than close the
 * window.
 */
#pragma once
// Windows that warn of low health, thirst and hunger, and lead to what helps.

#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

namespace app {
struct OpenStation;
}
namespace building {
class ReplaceSignals;
}
namespace engine {
class Scenes;
class Text;
}  // namespace engine
namespace stations {
class StationManager;
}
namespace ui {
struct PauseSettings;
class UISimpleButton;
}  // namespace ui

namespace player {

class PlayerStatus;

// Two of its buttons close the window, and the third leads to the canopy.
class UIHpAlertView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _close, _ok, _canopy, _hpText)
    void Listen(const engine::Callback<>& onClose, engine::Callback<> onCanopy);
    void Unlisten() override;
    void SetHp(int count);
    // True shows the canopy button and hides OK, false the reverse.
    void ShowButton(bool canopy);

private:
    engine::Ref<ui::UISimpleButton> _close, _ok, _canopy;
    engine::Ref<engine::Text> _hpText;
};
// What the manager takes beside its view; a private base, so its methods use the names directly
// and nobody outside can.
struct HpAlertManagerNeeds {
    using FromContainer = void;
    ui::PauseSettings& _pauseSettings;
    building::ReplaceSignals& _replaceSignals;
    stations::StationManager& _stationManager;
    ui::WindowsController& _windows;
};
class HpAlertManager final : public engine::Extends<ui::WindowManager<UIHpAlertView>, ui::IPopUp>, HpAlertManagerNeeds {
public:
    HpAlertManager(UIHpAlertView* view, HpAlertManagerNeeds needs) : Extends(view), HpAlertManagerNeeds(needs) {}
    void Listen() override;

private:
    void Close();
    void OnCanopy();
};

// Offers a net against hunger and a rain catcher against thirst, both at once, whichever of the
// two is low.
class UIThirstHungerAlertView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _close, _net, _rain, _hunger, _thirst)
    void Listen(engine::Callback<> onClose, engine::Callback<> onNet, engine::Callback<> onRain);
    void Unlisten() override;
    // The colour comes from the status itself, so the window has no thresholds of its own.
    void SetHunger(int count, engine::Color color);
    void SetThirst(int count, engine::Color color);

private:
    engine::Ref<ui::UISimpleButton> _close, _net, _rain;
    engine::Ref<engine::Text> _hunger, _thirst;
};
struct ThirstHungerAlertManagerNeeds {
    using FromContainer = void;
    ui::PauseSettings& _pauseSettings;
    building::ReplaceSignals& _replaceSignals;
    PlayerStatus& _playerStatus;
    app::OpenStation& _openStation;
};
class ThirstHungerAlertManager final : public engine::Extends<ui::WindowManager<UIThirstHungerAlertView>, ui::IPopUp>,
                                       ThirstHungerAlertManagerNeeds {
public:
    ThirstHungerAlertManager(UIThirstHungerAlertView* view, ThirstHungerAlertManagerNeeds needs)
        : Extends(view), ThirstHungerAlertManagerNeeds(needs) {}
    // Overridden to pause the game and put in fresh numbers before the window appears.
    void Show() override;
    void Listen() override;

private:
    void Close();
    // Takes the building's name as the station component reports it, such as "FishNet", and closes
    // this window even if none is found.
    void OpenFirst(const char* station);
};

}  // namespace player
