#include "game/offers/subscription/DailyDublons.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/offers/subscription/SubscriptionTables.h"
#include "game/ui/windows/WindowsController.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

namespace offers {

constexpr std::int64_t TICKS_PER_DAY = 86'400 * framework::BaseTimeProvider::TicksPerSecond;

void DailyDublonsPopUp::Listen(engine::Callback<> close) {
    _take->Listen(close);
    _close->Listen(close);
    ListenClose(std::move(close));
}
void DailyDublonsPopUp::Unlisten() {
    _take->Unlisten();
    _close->Unlisten();
}

void DailyDublonsManager::Open(DailyDublonsOpenValue value) {
    _view->SetRewardText(engine::Format(_localization.Get("Popups.GiveMoney.Description"), value.Amount));
    _windows.WhenGone<DailyDublonsManager>(std::move(value.OnTake));
}
void DailyDublonsManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
}

void DailyDublonsSystem::Initialize() {
    _subReward.Amount = _settings.DailyDublons;
    _subscription.SubscriptionChanged().Listen(this, [this](bool) { GiveRewards(); });
    _onGetProVersion.Listen(this, [this](bool) { GiveRewards(); });
}

// He just builds, and they would be gone afterwards; or he has yet to take his first steps.
static bool IsTooEarly() { return app::BlockMechanicsService::IsBlocked(app::EMechanic::UsefulHints); }

void DailyDublonsSystem::Tick() {
    const std::int64_t today = _time.GetTicks() / TICKS_PER_DAY;
    if (today == _day || IsTooEarly()) return;
    _day = today;
    GiveRewards();
}

void DailyDublonsSystem::GiveRewards() {
    if (IsTooEarly()) return;
    std::vector<DailyReward*> due;
    if (_subscription.HasSubscription()) due.push_back(&_subReward);
    if (_subscription.HasProVersion()) due.push_back(&_proReward);
    std::erase_if(due, [this](DailyReward* each) { return each->IsPendingGive || !IsNotGiven(*each); });
    if (due.empty()) return;
    int amount = 0;
    for (DailyReward* each : due) {
        each->IsPendingGive = true;
        amount += each->Amount;
    }
    _sequencer.AddInQueue<DailyDublonsManager, DailyDublonsOpenValue>(
        {.Amount = amount, .OnTake = {this, [this, due] {
                                          for (DailyReward* each : due) OnTake(*each);
                                      }}});
}
// If the clock had been set ahead, today's reward counts as given, and the next comes tomorrow.
bool DailyDublonsSystem::IsNotGiven(const DailyReward& reward) {
    const std::int64_t now = _time.GetTicks(), last = _dataService.GetLong(reward.LastDaySaveKey, 0);
    if (last > now) _dataService.SetLong(reward.LastDaySaveKey, now);
    return last / TICKS_PER_DAY < now / TICKS_PER_DAY;
}
void DailyDublonsSystem::OnTake(DailyReward& reward) {
    reward.IsPendingGive = false;
    if (!IsNotGiven(reward)) return;
    _dublons.DublonAdd.Fire(reward.Amount, reward.Placement);
    _dataService.SetLong(reward.LastDaySaveKey, _time.GetTicks());
    _dataService.Save();
}

}  // namespace offers

COMPONENT(offers::DailyDublonsPopUp)
SERVICE(offers::DailyDublonsManager)
TRAIT(offers::DailyDublonsManager, ui::RequiredPauseSettings())
SERVICE(offers::DailyDublonsSystem)
