/*
 * Declares a popup that asks how to pay and the manager that runs it. The view only shows what it
 * is told and reports presses; prices, wording and the choice of buttons are settled in the
 * manager from the data passed to Open().
 */
#pragma once
#include "game/stations/windows/SpeedUpPopupData.h"
#include "game/ui/windows/WindowManager.h"

namespace app {
struct StatisticsHappened;
}
namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
}  // namespace ui

namespace stations {

class FreeUpgrade;
class Stations;

class SpeedUpPopup final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _dublonsButton, _close, _freeButton, _dublonsCost, _disabledButton,
                 _description, _actionName, _title, _videoButton, _videoSpeedUp, _icon)
    struct Shown {
        // By default only the close button shows, so a caller names just the ways to pay that it
        // offers.
        bool Video = false, Dublons = false, Free = false, Close = true;
        bool TooDear = false;  // a note in place of all three
    };
    // onClose answers both the close button and the window's own closing.
    void Listen(engine::Callback<> onVideo, engine::Callback<> onDublons, engine::Callback<> onFree,
                engine::Callback<> onClose);
    void Unlisten() override;
    void SetTexts(const std::string& title, const std::string& action, const std::string& description);
    void SetPrices(int dublons, const std::string& video);
    void SetIcon(const std::string& icon);
    void ShowButtons(const Shown& shown);

private:
    engine::Ref<ui::UISimpleButton> _dublonsButton, _close, _freeButton, _videoButton;
    engine::Ref<engine::Text> _dublonsCost, _description, _actionName, _title, _videoSpeedUp;
    // A plain scene object, not a button: it is switched on or off and nothing listens to it.
    engine::Ref<engine::SceneObject> _disabledButton;
    engine::Ref<engine::Image> _icon;
};

// Gathers the manager's services into one constructor argument. As a private base it lets the
// manager use the references like members of its own; they have to outlive it.
struct SpeedUpPopupManagerNeeds {
    using FromContainer = void;
    framework::LocalizationManager& _localization;
    FreeUpgrade& _freeUpgrade;
    app::StatisticsHappened& _statisticsHappened;
    Stations& _stations;
};

// Asks how to pay for what shall be done at once. It knows nothing of that: whoever opens it brings price, words and
// answers.
class SpeedUpPopupManager final
    : public engine::Extends<ui::WindowManager<SpeedUpPopup>, ui::IPopUp, ui::IOpen<SpeedUpPopupData>>,
      SpeedUpPopupManagerNeeds {
public:
    using Data = SpeedUpPopupData;
    SpeedUpPopupManager(SpeedUpPopup* view, SpeedUpPopupManagerNeeds needs)
        : Extends(view), SpeedUpPopupManagerNeeds(needs) {}
    // Taken by value so that the callbacks and strings can be moved into _data.
    void Open(SpeedUpPopupData data) override;
    void Listen() override;

private:
    void OnFree();
    void OnClose();
    bool IsGift() const;
    std::string GetDescription() const;
    std::string GetIcon() const;
    // Holds the opener's answers from Open() until a press; the next Open() replaces it whole.
    SpeedUpPopupData _data;
};

}  // namespace stations
