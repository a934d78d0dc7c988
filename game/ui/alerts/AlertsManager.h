/*
 * Declares the manager of the banners, what it needs, and the interface for what a tap does. The
 * manager listens to the three alert signals from its constructor until Dispose, not between
 * Listen and Unlisten, which are empty. The methods that show and hide a banner are private, so
 * other code asks for them through those signals.
 */
#pragma once
#include "engine/core/Global.h"
#include "engine/core/OrderedMap.h"
#include "game/ui/alerts/AlertData.h"
#include "game/ui/windows/Hud.h"

namespace engine {
class Later;
}
namespace framework {
class LocalizationManager;
}

namespace ui {

struct AlertsHide;
struct AlertsShow;
class AlertsWindow;
struct AlertsWithOwnDataShow;

// What a tap on a banner does.
struct IAlertActions {
    virtual ~IAlertActions() = default;
    virtual void Act(AlertActionClickType action, const std::string& parameter) = 0;
};

struct AlertsManagerNeeds {
    using FromContainer = void;
    IAlertActions& _alertActions;
    AlertsShow& _alertsShow;
    AlertsWithOwnDataShow& _alertsWithOwnDataShow;
    AlertsHide& _alertsHide;
    AlertData& _data;
    engine::Later& _later;
    framework::LocalizationManager& _localization;
};

// Shows short banners on the HUD. While a timed one runs, only those of its priority or a higher one take its line.
class AlertsManager final : public engine::Extends<PanelManager<AlertsWindow>, IHud, engine::IDisposable>,
                            AlertsManagerNeeds {
public:
    AlertsManager(AlertsWindow* panel, AlertsManagerNeeds needs);
    std::string Uid() const override { return "Alerts"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override {}
    void Unlisten() override {}
    void Dispose() override;
    void ShowPanel(bool on);
    bool IsActive() const;

    // Becomes true with each banner shown and false with each call of Hide.
    static engine::Global<bool> IsAlertShowNow;

private:
    void OnShow(const std::string& uid);
    void TryShow(const AlertValue& value);
    void Show(const AlertValue& value);
    void Hide(AlertTypes type);
    void OnEndTimer(int id);
    void OnSecondAlertClick();
    bool IsMyPriorityBigger(const AlertValue& value) const;

    // A TimerId of -1 means that no timer will end the banner.
    struct ShowValue {
        int TimerId = -1, Priority = -1;
    };
    engine::OrderedMap<int, ShowValue> _timers;  // by line
    int _lastTimer = 0;
    // A copy, as a tap needs the action and its parameter long after the signal's reference is
    // gone.
    std::optional<AlertValue> _lastValue;
};

}  // namespace ui
