/*
 * Declares the parts by which a timed station improvement is followed in a pop-up and cut short. A
 * StationUpgradeSpeedUpValue carries the timer's id, the station's name and a callback for each
 * way to hurry, so that a choice made in the window can go back to whoever opened it. The window's
 * manager stands between that value and the view, which deals only in widgets, ready text and
 * callbacks. StationUpgradeSpeedUpManager works with the station itself and holds the signal that
 * carries such a value.
 */
#pragma once
#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace ads {
class AdvertiseShow;
}
namespace app {
class GameTimer;
struct ExtraSettings;
struct StatisticsHappened;
}  // namespace app
namespace engine {
class Image;
class Text;
}  // namespace engine
namespace ui {
class UISimpleButton;
struct OnBack;
}  // namespace ui

namespace stations {

class FreeUpgrade;
class StationInstance;
class Stations;

// OnVideo hands back seconds and OnDublons a number of dublons, while OnFree has no amount to
// pass.
struct StationUpgradeSpeedUpValue {
    engine::Callback<int /*seconds*/> OnVideo;
    engine::Callback<int /*dublons*/> OnDublons;
    engine::Callback<> OnFree;
    // StationUpgradeSuccessfully reads 0 in "ProcessCount" as nothing running, so the opener has
    // to put a real id here.
    int RemainingGameTimerId = 0;
    std::string StationName;
};

class StationUpgradeSpeedUpWindowView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _dublonsButton, _close, _freeButton, _dudlonsCost, _description,
                 _videoButton, _videoSpeedUp, _icon)
    void Listen(engine::Callback<> onVideo, engine::Callback<> onDublons, engine::Callback<> onFree,
                engine::Callback<> onClose);
    void Unlisten() override;
    void SetIcon(const std::string& icon);
    // The price comes as a number, but video and remaining as finished text, so their wording is
    // settled before they reach the view.
    void Set(int price, const std::string& video, const std::string& remaining);
    // One flag for each way to hurry, so they can be offered in any mix; the close button has no
    // flag.
    void ShowButtons(bool video, bool dublons, bool free);

private:
    engine::Ref<ui::UISimpleButton> _dublonsButton, _close, _freeButton, _videoButton;
    engine::Ref<engine::Text> _dudlonsCost, _description, _videoSpeedUp;
    engine::Ref<engine::Image> _icon;
};

// References only: the services must outlive the manager that inherits them.
struct StationUpgradeSpeedUpWindowManagerNeeds {
    using FromContainer = void;
    app::GameTimer& _gameTimer;
    app::ExtraSettings& _extraSettings;
    FreeUpgrade& _freeUpgrade;
    app::StatisticsHappened& _statisticsHappened;
    Stations& _stations;
};

// How long a station is still being improved, and how that ends at once.
class StationUpgradeSpeedUpWindowManager final
    : public engine::Extends<ui::WindowManager<StationUpgradeSpeedUpWindowView>, ui::IPopUp,
                             ui::IOpen<StationUpgradeSpeedUpValue>, engine::ITickable>,
      StationUpgradeSpeedUpWindowManagerNeeds {
public:
    StationUpgradeSpeedUpWindowManager(StationUpgradeSpeedUpWindowView* view,
                                       StationUpgradeSpeedUpWindowManagerNeeds needs)
        : Extends(view), StationUpgradeSpeedUpWindowManagerNeeds(needs) {}
    void Open(StationUpgradeSpeedUpValue data) override;
    void Listen() override;
    void Unlisten() override;
    void Tick() override;

private:
    int Remaining() const;
    int VideoGain() const;
    void OnFree();
    void OnClose();
    // Holds the opener's callbacks, so whatever they capture has to stay valid as long as they can
    // be called.
    StationUpgradeSpeedUpValue _data;
    bool _isOpen = false;
};

struct StationUpgradeSpeedUpManagerNeeds {
    using FromContainer = void;
    ui::WindowsController& _windows;
    FreeUpgrade& _freeUpgrade;
    app::GameTimer& _gameTimer;
    app::ExtraSettings& _extraSettings;
    // Held by value, so its header is included above; for the references a forward declaration is
    // enough.
    money::DublonSignals _dublonSignals;
    ads::AdvertiseShow& _advertiseShow;
    ui::OnBack& _onBack;
};

// An improvement that takes time, on a game timer that the station remembers. None begins any more: only a save can
// hold one.
class StationUpgradeSpeedUpManager final : public engine::Implements<>, StationUpgradeSpeedUpManagerNeeds {
public:
    explicit StationUpgradeSpeedUpManager(StationUpgradeSpeedUpManagerNeeds needs);
    bool UpgradeNow(const StationInstance& station) const;
    void SpeedUpWindowShow(StationInstance& station);

private:
    void Finish(StationInstance& station, int timer);
    void Shorten(StationInstance& station, int timer);
    ui::OpenSignal<StationUpgradeSpeedUpValue> _window;
};

}  // namespace stations
