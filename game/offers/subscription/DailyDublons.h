#pragma once
// Subscribers and owners of the pro version are given dublons every day.

#include "game/money/dublons/DublonSignals.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "game/offers/missing/OfferWindow.h"
#include "game/ui/windows/WindowManager.h"

#include <array>
#include <string>

namespace framework {
class BaseTimeProvider;
class LocalizationManager;
struct IDataService;
}  // namespace framework
namespace ui {
class WindowsController;
class WindowsOpenSequencer;
}  // namespace ui

namespace offers {

struct SubscriptionRewardSettings;

struct DailyDublonsOpenValue {
    int Amount = 0;
    engine::Callback<> OnTake;
};

class DailyDublonsPopUp final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _take, _close, _dublonsRewardText)
    void Listen(engine::Callback<> close);
    void Unlisten() override;
    void SetRewardText(const std::string& text) { _dublonsRewardText->SetText(text); }

private:
    engine::Ref<ui::UISimpleButton> _take, _close;
    engine::Ref<engine::Text> _dublonsRewardText;
};

// Shows today's dublons. However the window closes, the player gets them.
class DailyDublonsManager final
    : public engine::Extends<ui::WindowManager<DailyDublonsPopUp>, ui::IPopUp, ui::IOpen<DailyDublonsOpenValue>> {
public:
    DailyDublonsManager(DailyDublonsPopUp* view, framework::LocalizationManager& localization,
                        ui::WindowsController& windows)
        : Extends(view), _localization(localization), _windows(windows) {}
    void Open(DailyDublonsOpenValue value) override;
    void Listen() override;

private:
    framework::LocalizationManager& _localization;
    ui::WindowsController& _windows;
};

struct DailyDublonsSystemNeeds {
    using FromContainer = void;
    SubscriptionRewardSettings& _settings;
    money::ISubscriptionState& _subscription;
    money::OnGetProVersion& _onGetProVersion;
    money::DublonSignals _dublons;
    framework::IDataService& _dataService;
    framework::BaseTimeProvider& _time;
    ui::WindowsOpenSequencer& _sequencer;
};

class DailyDublonsSystem final : public engine::Implements<engine::IInitializable, engine::ITickable>,
                                 DailyDublonsSystemNeeds {
public:
    explicit DailyDublonsSystem(DailyDublonsSystemNeeds needs) : DailyDublonsSystemNeeds(needs) {}
    void Initialize() override;
    void Tick() override;

private:
    struct DailyReward {
        int Amount = 0;
        std::string Placement, LastDaySaveKey;
        bool IsPendingGive = false;  // its popup is queued or shown
    };
    void GiveRewards();  // one popup for all that are due
    bool IsNotGiven(const DailyReward& reward);
    void OnTake(DailyReward& reward);
    std::int64_t _day = 0;  // for which it has looked
    DailyReward _subReward{0, "subscription", "last.day.give.money.sub"},
        _proReward{50, "pro_version", "last.day.give.money.pro"};
};

}  // namespace offers
