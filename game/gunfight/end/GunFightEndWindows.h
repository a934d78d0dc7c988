/*
 * Declares the windows for victory and defeat and the choice object that they lean on. Open stores
 * the data, Listen hands the view handlers built from it, and Show draws the scores and the
 * restart button. The windows differ in their view, their data type and the advert placement that
 * they name.
 */
#pragma once
#include "game/gunfight/end/GunFightEndViews.h"
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AdvertiseShow;
class AnalyticsRaft;
}  // namespace ads
namespace app {
class Loading;
}
namespace money {
struct ISubscriptionState;
}

namespace gunfight {

struct GunFightLevelLoad;

// Gathers the references in one aggregate, so the constructor below takes a single argument and a
// new need is added here alone. The order of the fields is the order in which they are
// initialized.
struct GunFightEndNeeds {
    using FromContainer = void;
    GunFightLevelLoad& _levelLoad;
    ads::AdvertiseShow& _advertiseShow;
    app::Loading& _loading;
    money::ISubscriptionState& _subscription;
    ads::AnalyticsRaft& _analytics;
};

// What both results offer: the same level again, or the menu. Neither closes the window: it goes with the level.
class GunFightEndChoice final : public engine::Implements<>, GunFightEndNeeds {
public:
    explicit GunFightEndChoice(GunFightEndNeeds needs) : GunFightEndNeeds(needs) {}
    RestartButtonType Restart() const;
    GunFightEndActions Actions(const std::string& placement, const GunFightEndData& data);

private:
    void Leave(const std::function<void()>& how);  // once
    // Set in Leave alone; the video handler reads it too before it starts an advert.
    bool _isLeaving = false;
};

class GunFightVictoryWindowManager final
    : public engine::Extends<ui::WindowManager<GunFightVictoryView>, ui::IOpen<GunFightVictoryWindowManagerData>> {
public:
    using Data = GunFightVictoryWindowManagerData;
    GunFightVictoryWindowManager(GunFightVictoryView* view, GunFightEndChoice& choice)
        : Extends(view), _choice(choice) {}
    void Open(Data data) override { _data = std::move(data); }
    void Show() override;
    // Open must come first: the level and the OnShowed callback are copied out of _data here, and
    // a later Open would not reach handlers already given.
    void Listen() override { _view->Listen(_choice.Actions("VictoryWindow", _data)); }

private:
    GunFightEndChoice& _choice;
    Data _data;
};

class GunFightDefeatWindowManager final
    : public engine::Extends<ui::WindowManager<GunFightDefeatView>, ui::IOpen<GunFightDefeatWindowManagerData>> {
public:
    using Data = GunFightDefeatWindowManagerData;
    GunFightDefeatWindowManager(GunFightDefeatView* view, GunFightEndChoice& choice) : Extends(view), _choice(choice) {}
    void Open(Data data) override { _data = std::move(data); }
    void Show() override;
    void Listen() override { _view->Listen(_choice.Actions("DefeatWindow", _data)); }

private:
    // Not owned: the choice must outlive the window.
    GunFightEndChoice& _choice;
    Data _data;
};

}  // namespace gunfight
