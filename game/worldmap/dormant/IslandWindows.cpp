/*
 * Runs the countdown of a trip and fills the windows around it: an island's details, an energy
 * offer and notices of what is missing. SwimIslandWindow is driven by Update, which recomputes the
 * time left and the price of skipping it until the time, a video or a payment leads to Close. The
 * other views only show what they are given and pass presses on. AddEnergyManager and
 * RequestManagerNew fill their views and wire the buttons, and the energy boost itself goes out as
 * a signal.
 */
#include "game/worldmap/dormant/IslandWindows.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/app/save/PlayerManager.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/utilities/Cost.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/table/Item.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/ui/highlight/UpdateInterfaceTree.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowSignals.h"

#include <algorithm>

namespace worldmap {
namespace {

// A player without a record counts as having 0 dublons.
int DublonsOf(app::PlayerManager& player) {
    const app::PlayerJson* record = player.GetPlayerJson();
    return record ? record->Dublon : 0;
}

}  // namespace

// --- A trip's countdown ---

void SwimIslandWindow::Inject(ads::AdvertiseShow& advertise, ads::AnalyticsManager& analytics,
                              app::PlayerManager& player, money::DublonSignals dublons,
                              ui::UpdateInterfaceTree* updateTree) {
    _advertise = &advertise, _analytics = &analytics, _player = &player, _updateTree = updateTree;
    _dublonsSignals.emplace(dublons);
}
void SwimIslandWindow::SetTimer(float seconds) {
    constexpr float least = 10, fast = 2;
    // Under 2 seconds the trip ends with a button instead of closing by itself. The body is shown
    // during the countdown only above 10 seconds: a trip of 5 runs hidden and closes alone, one of
    // 30 is visible, and one of 1.5 stays hidden until Close shows the body.
    _isFast = seconds < fast;
    // Stores the moment of arrival in real time, not a duration, so Update needs only a
    // subtraction.
    _timeSwim = GetWorld().GetClock().Real() + seconds;
    _body->SetActive(seconds > least);
}
void SwimIslandWindow::Listen(engine::Callback<> onClose) {
    _onClose = std::move(onClose);
    _videoAcc->Listen({this, &SwimIslandWindow::OnVideo});
    _coinsAcc->Listen({this, &SwimIslandWindow::OnCoins});
    _goIsland->Listen({this, &SwimIslandWindow::CloseWindow});
    // Only Close brings this button back, after a fast trip.
    _goIsland->Object().SetActive(false);
    // Lets Update run from here on, so the arrival time must be set by then.
    _stop = false;
    GetWorld().Get<engine::Later>().In(
        this, 1,
        [this] {
            // Null is allowed; then there is simply nothing to fire.
            if (_updateTree) _updateTree->Fire();
        },
        engine::Timing::Real);
}
void SwimIslandWindow::Update() {
    if (_stop) return;
    // The cast drops the fraction, so the countdown ends once less than a second is left: 0.9
    // becomes 0. The maximum keeps a late frame from giving a negative time.
    const int left = std::max(0, static_cast<int>(_timeSwim - GetWorld().GetClock().Real()));
    // Recomputed from the seconds left, and kept because OnCoins charges this same number.
    _costAcceleration = framework::Cost::GetInt(static_cast<float>(left));
    _textCost->SetText(engine::ToText(_costAcceleration));
    _videoAcc->Object().SetActive(_advertise->IsVideoReady() && _costAcceleration > 0);
    _coinsAcc->Object().SetActive(_costAcceleration > 0);
    _time->SetText(framework::TimeUtil::GetHMS(left));
    if (left < 1) Close();
}
void SwimIslandWindow::OnCoins() {
    // Too small a balance ends the press here, before the click is reported or a payment asked
    // for.
    if (DublonsOf(*_player) < _costAcceleration) return;
    _analytics->Event("coin.button.click");
    _dublonsSignals->DublonSubtract.Fire(_costAcceleration, {this, &SwimIslandWindow::Close}, {}, "island_travel");
}
void SwimIslandWindow::OnVideo() {
    _advertise->ShowVideo("travel", {this, [this] { Close(); }});
}
void SwimIslandWindow::Close() {
    _stop = true;
    // A trip that wasn't fast closes at once; a fast one waits for the player to press _goIsland,
    // which calls CloseWindow.
    if (!_isFast) return CloseWindow();
    _body->SetActive(true);
    for (const auto& each : {_videoAcc, _coinsAcc}) each->Object().SetActive(false);
    _goIsland->Object().SetActive(true);
}
void SwimIslandWindow::CloseWindow() {
    // Takes the callback out before running it, so the member is already empty during the call and
    // doesn't keep the callback alive afterwards.
    std::exchange(_onClose, {})();
    for (const auto& each : {_videoAcc, _coinsAcc, _goIsland}) each->Unlisten();
    Object().SetActive(false);
}
void SwimIslandWindow::Pause() { _pauseTime = GetWorld().GetClock().Real(); }
// Shifts the arrival by the length of the pause: paused at 100 and resumed at 130, an arrival at
// 150 becomes 180.
void SwimIslandWindow::Resume() { _timeSwim += GetWorld().GetClock().Real() - _pauseTime; }

// --- An island ---

void IslandEnemyView::Set(const std::vector<std::string>& icons) {
    for (std::size_t i = 0; i < _icons.size(); ++i) {
        // The slots are fixed: with three slots and two icons the third is hidden, and a fourth
        // icon would be left out.
        _icons[i]->Object().SetActive(i < icons.size());
        if (i < icons.size()) ui::UISupport::SetSprite(_icons[i].Get(), icons[i]);
    }
}

void SwimIslandView::Listen(engine::Callback<> go, engine::Callback<> acceleration, engine::Callback<> close) {
    _goButton->Listen(std::move(go)), _accelerationButton->Listen(std::move(acceleration));
    // Copied here because the same callback is moved into ListenClose on the next line; the order
    // matters.
    _closeButton->Listen(close);
    ListenClose(std::move(close));
}
void SwimIslandView::Unlisten() {
    for (const auto& each : {_goButton, _accelerationButton, _closeButton}) each->Unlisten();
}
void SwimIslandView::SetTrophies(const std::vector<const items::Item*>& items) {
    for (std::size_t i = 0; i < _trophies.size(); ++i) {
        _trophies[i]->Show(i < items.size());
        // Each pointer is dereferenced, so the list may hold no nulls.
        if (i < items.size()) _trophies[i]->Set(*items[i], 1);
    }
}
void SwimIslandView::SetNeededEnergy(int energy) { _energyText->SetText(engine::ToText(energy)); }
void SwimIslandView::SetTimes(int accelerationSeconds, int goSeconds) {
    _timeToAcc->SetText(framework::TimeUtil::GetHMS(accelerationSeconds));
    _timeToGo->SetText(framework::TimeUtil::GetHMS(goSeconds));
}
void SwimIslandView::ShowBottom(const engine::Ref<engine::SceneObject>& shown) {
    // Turns on the one that matches and turns the other two off, so the three never show together.
    for (const auto& each : {_openBottom, _closeBottom, _soonBottom}) each->SetActive(each == shown);
}
void SwimIslandView::SetIslandData(const std::string& name, const std::string& description, const std::string& icon) {
    // Resets the bottom to the open one, so a block by level or by "soon" has to be set after this
    // call.
    ShowBottom(_openBottom);
    _islandName->SetText(engine::Upper(name));
    _islandDescription->SetText(description);
    ui::UISupport::SetSprite(_islandImage.Get(), icon);
}
void SwimIslandView::SetBlockedByLevel(int needLevel) {
    ShowBottom(_closeBottom);
    _needLevelText->SetText(engine::Upper(_localization->Get("Need", "Level")) + " " + engine::ToText(needLevel));
}
void SwimIslandView::SetBlockedBySoon(const std::string& text) {
    ShowBottom(_soonBottom);
    _soonText->SetText(engine::Upper(text));
}

// --- More strength for the trip ---

void AddEnergyView::Set(int dublons, int energy, int price) {
    _myMoney->SetText(engine::ToText(dublons));
    _energyAmount->SetText("+" + engine::ToText(energy));
    _dublonAmount->SetText(engine::ToText(price));
}
void AddEnergyView::Listen(engine::Callback<> close, engine::Callback<> video, engine::Callback<> money) {
    _videoButton->Listen(std::move(video)), _moneyButton->Listen(std::move(money));
    _closeButton->Listen(close);
    ListenClose(std::move(close));
}
void AddEnergyView::Unlisten() {
    for (const auto& each : {_closeButton, _videoButton, _moneyButton}) each->Unlisten();
}

void AddEnergyManager::Listen() {
    const player::EffectData* boost = _effects.GetData(BOOST_SIGNAL);
    // The amount is the first action's value of the video's boost, or 0 when that effect is absent
    // or has no actions. The price shown is the constant that is charged below.
    _view->Set(DublonsOf(_player), boost && !boost->Actions.empty() ? boost->Actions.front().Value : 0, ENERGY_COST);
    _view->Listen(
        {this, [this] { CloseSelf(); }},
        {this,
         [this] {
             _advertise.ShowVideo("energy_add", {this, [this] { Boost(BOOST_SIGNAL); }});
         }},
        {this, [this] {
             // Paying fires the larger-named boost, EnergyBoostMax, where the video fires
             // EnergyBoost.
             _dublons.DublonSubtract.Fire(ENERGY_COST, {this, [this] { Boost(BOOST_MAX_SIGNAL); }}, {}, "energy_add");
         }});
}
void AddEnergyManager::Boost(const char* effect) {
    // Closes the window first, then announces the boost, for example as "EnergyBoost.on".
    CloseSelf();
    _characteristicChanged.Fire(std::string(effect) + ".on");
}

// --- What is missing ---

void IslandConditionsViewNew::Set(const std::string& header, const std::string& description, const std::string& icon) {
    _header->SetText(header);
    _descr->SetText(description);
    ui::UISupport::SetSprite(_icon.Get(), icon);
}
void IslandConditionsViewNew::Listen(engine::Callback<> close) {
    _close->Listen(close);
    ListenClose(std::move(close));
}
void IslandConditionsViewNew::Unlisten() { _close->Unlisten(); }

void RequestManagerNew::Open(IslandRequest request) {
    _view->Set(_localization.Get("Islands", request.Island),
               _localization.GetText("RequestManagerNew.Description",
                                     engine::Upper(_localization.Get(request.Required, "Name"))),
               request.Icon);
}
void RequestManagerNew::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
}

std::string NeedWaterFoodWindow::SetNeedWater() {
    SetDescription(_localization->Get("IslandWindow.Cost", "Water"));
    _button->SetText(_localization->Get("RainCatcher", "Name"));
    // A fixed key for the caller, independent of the language, unlike the label on the button.
    return "RainCatcher";
}
std::string NeedWaterFoodWindow::SetNeedFood() {
    SetDescription(_localization->Get("IslandWindow.Cost", "Food"));
    // The label comes from the window's own texts, while the key returned is "FishNet".
    _button->SetText(_localization->Get("IslandWindow.Cost", "Net"));
    return "FishNet";
}
void NoBoatWindow::SetTextDescription(const std::string& text) { SetDescription(engine::Upper(text)); }

}  // namespace worldmap

COMPONENT(worldmap::SwimIslandWindow)
COMPONENT(worldmap::IslandEnemyView)
COMPONENT(worldmap::SwimIslandView)
COMPONENT(worldmap::AddEnergyView)
COMPONENT(worldmap::IslandConditionsViewNew)
COMPONENT(worldmap::NeedWaterFoodWindow)
COMPONENT(worldmap::NoBoatWindow)
SERVICE(worldmap::AddEnergyManager)
SERVICE(worldmap::RequestManagerNew)
