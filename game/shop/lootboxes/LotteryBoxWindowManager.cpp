/*
 * Draws prizes from a barrel whose state lives in entries of the current station: a seed, the
 * number of draws so far and the time of the first one. The row of prizes isn't stored but
 * computed from the seed each time, so what is shown and what is drawn agree because both come
 * from GetPrizes. Refresh refills the barrel when its time is over and chooses the button; a press
 * pays with dublons or a video and leads to Draw. Draw gives the prize and saves before the prize
 * window opens, whose answer closes the barrel or returns to it.
 */
#include "game/shop/lootboxes/LotteryBoxWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/artefacts/ArtefactRaiseData.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/giving/InventoryObserver.h"
#include "game/items/table/Items.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/shop/lootboxes/BoxSettings.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <algorithm>

namespace shop {

// --- The barrel's window ---

void UILotteryBoxWindow::Listen(engine::Callback<> open, engine::Callback<> openVideo,
                                const engine::Callback<>& close) {
    // The free and the paid button share one callback; OnOpen tells them apart by the cost.
    _openFree->Listen(open), _open->Listen(std::move(open)), _openVideo->Listen(std::move(openVideo));
    _close->Listen(close);
    ListenClose(close);
}
void UILotteryBoxWindow::Unlisten() {
    for (const auto& each : {_openFree, _open, _openVideo, _close}) each->Unlisten();
}
void UILotteryBoxWindow::SetPrizes(const std::vector<items::ItemForAdd>& prizes) {
    for (std::size_t i = 0; i < _slots.size(); ++i) {
        _slots[i]->Show(i < prizes.size());
        if (i < prizes.size()) _slots[i]->Set(prizes[i]);
    }
}
void UILotteryBoxWindow::SetTimer(const std::string& left) {
    _timerTxt->SetActive(!left.empty());
    _ordinary->SetActive(left.empty());
    _timer->SetText(left);
}
// Exactly one of the four stays visible, or none for nullptr, which is how SetClose hides them.
void UILotteryBoxWindow::ShowOnly(const engine::SceneObject* button) {
    for (engine::SceneObject* each : {&_openFree->Object(), &_openVideo->Object(), &_open->Object(), &*_pause})
        each->SetActive(each == button);
}
void UILotteryBoxWindow::SetCost(int cost) {
    ShowOnly(&(cost == Free ? _openFree : cost == Video ? _openVideo : _open)->Object());
    _cost->SetText(engine::ToText(cost));
}
void UILotteryBoxWindow::SetPause(const std::string& left) {
    ShowOnly(&*_pause);
    _pauseTime->SetText(left);
}
void UILotteryBoxWindow::SetClose() { ShowOnly(nullptr); }

// --- What the barrel remembers ---

std::int64_t& LotteryBoxWindowManager::Entry(const char* key) const { return _station->Entry(key)->Value; }

// A start that lies in the future is pulled back to now and stays so, since Entry gives a
// reference. With a start at 1000, a duration of 500 and now 1200, 300 ticks are left.
std::int64_t LotteryBoxWindowManager::TicksToRefill() const {
    std::int64_t& since = Entry("Timestamp");
    since = std::min(since, _time.GetTicks());  // the device's clock may have been set back
    return since + Entry("Duration") - _time.GetTicks();
}
std::vector<items::ItemForAdd> LotteryBoxWindowManager::GetPrizes() const {
    // A fresh generator with the same seed repeats the same entries, counts and shuffle. Another
    // random call in between, or another order of them, would change the prizes of a barrel
    // already begun.
    engine::Random random(static_cast<std::uint64_t>(Entry("Seed")));
    constexpr int anyLevel = 1000;
    std::vector<items::ItemForAdd> prizes;
    for (const loot::ItemEntry& each :
         _dropContainers.Get("LotteryBox").Content.GetEntries(anyLevel, _artefactRaiseData, random)) {
        prizes.push_back(items::ItemForAdd::Of(*_items.Get(each.Name), each.Count(random)));
        prizes.back().Durability = 0;
    }
    random.Shuffle(prizes);
    // Drawn prizes are cut from the end: of 9 with 2 picks the first 7 stay, and the seventh is
    // next. The min keeps the unsigned size from wrapping when there are more picks than prizes.
    prizes.resize(prizes.size() - std::min(prizes.size(), static_cast<std::size_t>(Entry("Picks"))));
    return prizes;
}
// One cost for each draw, in order. Without a setting the list is empty, and Refresh then shows no
// button.
std::vector<int> LotteryBoxWindowManager::Costs() const {
    const BoxSetting* setting = _boxSettings.Get("LotteryBox");
    if (!setting) return {};
    const auto* tier = menus::TierValueHelper<BoxSetting::TierCost>::GetValue(setting->TierCosts);
    return tier && !tier->Costs.empty() ? tier->Costs : setting->DefaultCosts;
}

// --- Its logic ---

void LotteryBoxWindowManager::Show() {
    // Entry reads through the station, so it has to be set before Refresh.
    _station = _stationManager.Current;
    WindowManager::Show();
    Refresh();
}
void LotteryBoxWindowManager::Listen() {
    _view->Object().Updated().Listen(this, &LotteryBoxWindowManager::Tick);
    _view->Listen({this, &LotteryBoxWindowManager::OnOpen}, {this, &LotteryBoxWindowManager::OnOpenVideo},
                  {this, [this] { CloseSelf(); }});
}
void LotteryBoxWindowManager::Unlisten() {
    _view->Object().Updated().Unlisten(this);
    WindowManager::Unlisten();
}

// Runs each frame but refreshes four times a second, by the real clock.
void LotteryBoxWindowManager::Tick() {
    const double now = _view->GetWorld().GetClock().Real();
    if (now < _nextRefresh) return;
    _nextRefresh = now + 0.25;
    Refresh();
}
void LotteryBoxWindowManager::Refresh() {
    if (!_station) return;
    const std::int64_t left = TicksToRefill();
    // A zero seed means a barrel that was never filled. An untouched one isn't refilled when its
    // time is over, or its prizes would change at each refresh.
    if (!Entry("Seed") || (left <= 0 && Entry("Picks"))) {  // it is full again
        Entry("Seed") = _time.GetTicks();
        Entry("Picks") = 0;
        _dataService.Save();
    }
    std::vector<items::ItemForAdd> prizes = GetPrizes();
    const std::vector<int> costs = Costs();
    const auto picks = static_cast<std::size_t>(Entry("Picks"));
    // A rest longer than PauseTime means that the clock was set back after the draw; it is
    // ignored, so that the button doesn't stay locked. The text gets almost a second more, so that
    // 0.2 seconds left don't read as zero.
    const std::int64_t pause = _pauseEndTime - _time.GetTicks();
    _view->SetTimer(picks && left > 0 ? framework::TimeUtil::GetHMSOfTicks(left) : "");
    if (prizes.empty() || picks >= costs.size())
        _view->SetClose();
    else if (pause > 0 && pause <= _boxSettings.PauseTime * framework::BaseTimeProvider::TicksPerSecond)
        _view->SetPause(framework::TimeUtil::GetHMSOfTicks(pause + framework::BaseTimeProvider::TicksPerSecond - 1));
    else
        _view->SetCost(costs[picks]);
    // This sorts a local copy; Draw computes the row again in its true order.
    std::ranges::sort(prizes, {}, &items::ItemForAdd::Uid);  // the order would tell what comes next
    _view->SetPrizes(prizes);
}

void LotteryBoxWindowManager::OnOpen() {
    // Free is -1 and becomes a price of 0. The index is in range because Refresh hides the buttons
    // once the picks reach the number of costs.
    const int cost = std::max(0, Costs().at(static_cast<std::size_t>(Entry("Picks"))));
    _dublonSignals.DublonSubtract.Fire(cost, {this, &LotteryBoxWindowManager::Draw}, {}, "LotteryBox");
}
void LotteryBoxWindowManager::OnOpenVideo() {
    // A video ends later, when another station may be current; the draw happens only if it is
    // still the one that was asked for.
    _advertiseShow.ShowVideo("LotteryBox", {this, [this, asked = _station] {
                                                if (asked && asked == _station) Draw();
                                            }});
}
// The prize, the count and the price change in one frame.
void LotteryBoxWindowManager::Draw() {
    const std::vector<items::ItemForAdd> prizes = GetPrizes();
    if (prizes.empty()) return;
    const items::ItemForAdd& prize = prizes.back();
    // The countdown runs from the first draw, so this test must come before the count goes up.
    if (!Entry("Picks")) Entry("Timestamp") = _time.GetTicks();
    ++Entry("Picks");
    bool isInMail = false;
    items::AddItemData data{.Items = std::vector{prize},
                            .OnSpaceEnough = {this, [&](bool all) { isInMail = !all; }},
                            .Placement = "LotteryBox",
                            .IfNotEnoughPlaceThenSendToMail = true,
                            .NoMessageAboutMail = true};
    // OnSpaceEnough writes to a local variable, so it has to be called within Fire; onClose below
    // copies the result.
    _addItemGroup.Fire(data);
    _dataService.Save();
    // The short rest between draws is kept in memory only, unlike the entries.
    _pauseEndTime = _time.GetTicks() + _boxSettings.PauseTime * framework::BaseTimeProvider::TicksPerSecond;
    const engine::Callback<bool> onClose(this, [this, isInMail](bool isEnough) {
        if (isEnough) CloseSelf();
        if (isInMail) _inventoryObserver.ShowThatTheRestIsInTheMail();
    });
    // If the window has gone by now, the prize is given all the same, and just the notice about
    // the mail may follow.
    if (_view->Object().ActiveInScene())
        _windows.Window<MainBoxPrizeOpenManager, PrizeForMainBox>().Fire({prize, onClose});
    else
        onClose(false);
}

// --- What came out ---

void UIMainBoxPrizeOpen::Listen(const engine::Callback<>& close, engine::Callback<> again) {
    _close->Listen(close), _again->Listen(std::move(again));
    ListenClose(close);
}
void UIMainBoxPrizeOpen::Unlisten() { _close->Unlisten(), _again->Unlisten(); }
void UIMainBoxPrizeOpen::Set(const items::ItemForAdd& prize, const std::string& name) {
    _cell->Set(prize);
    _name->SetText(name);
}

void MainBoxPrizeOpenManager::Open(PrizeForMainBox value) {
    _onClose = std::move(value.OnClose);
    _view->Set(value.Prize, engine::Format("{0} <b>{1}</b>", _localization.Get("MainBox.OpenYouTake"),
                                           _localization.Get(value.Prize.Uid, "Name")));
}
void MainBoxPrizeOpenManager::Listen() {
    // Makes both answers: true from the close button also closes the barrel, false from the other
    // one leaves it open.
    const auto close = [this](bool isEnough) {
        return engine::Callback<>(this, [this, isEnough] {
            // Copied first, because the member is overwritten by the next Open and the call comes
            // after this window has closed.
            const engine::Callback<bool> onClose = _onClose;
            CloseSelf();
            onClose(isEnough);
        });
    };
    _view->Listen(close(true), close(false));
}

}  // namespace shop

COMPONENT(shop::UILotteryBoxWindow)
COMPONENT(shop::UIMainBoxPrizeOpen)
SERVICE(shop::LotteryBoxWindowManager)
SERVICE(shop::MainBoxPrizeOpenManager)
TRAIT(shop::MainBoxPrizeOpenManager, ui::OpensWithSound{"Reward"})
