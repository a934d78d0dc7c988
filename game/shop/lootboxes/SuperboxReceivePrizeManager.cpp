/*
 * Turns a strip of prizes and stops it at one chosen by weight. The choice is made when the stop
 * button is pressed: OnStop picks among the cells still on their way to the mark, swaps the box
 * for the prize, and only then lets the strip brake towards that cell. The end of the braking
 * shows the prize, with a button for another paid turn while costs are left. Cells, prizes and
 * table entries are matched by index, so their order must stay the same throughout.
 */
#include "game/shop/lootboxes/SuperboxReceivePrizeManager.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/time/Clock.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/artefacts/ArtefactRaiseData.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/table/Items.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/shop/advanced/AdvancedShopManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <algorithm>

namespace shop {
namespace {

constexpr const char* firstStop = "save.timer.superbox.first";  // he has had his lucky one

}  // namespace

// --- The strip. Its cells come from the right, and the mark stands at 0. ---

void SuperboxWindowReceivePrize::Listen(engine::Callback<> take, engine::Callback<> stop, engine::Callback<> again) {
    _onTakeButton->Listen(std::move(take));
    _onStopButton->Listen(std::move(stop));
    _onAgainButton->Listen(std::move(again));
}
void SuperboxWindowReceivePrize::Unlisten() {
    _onTakeButton->Unlisten(), _onStopButton->Unlisten(), _onAgainButton->Unlisten();
}

// Cells are reused from turn to turn, and those beyond the prizes are hidden. The strip starts
// with cell 6 at the mark and cell 0 six cells to its left.
void SuperboxWindowReceivePrize::RotateCells(const std::vector<items::ItemForAdd>& prizes) {
    while (_cells.size() < prizes.size())
        _cells.emplace_back(engine::Instantiate(*_di, *_cellPrefab, {.Parent = &*_placeForCells}).GetRectangle());
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        _cells[i]->Object().SetActive(i < prizes.size());
        if (i >= prizes.size()) continue;
        _cells[i]->Get<items::UISimpleCell>()->Set(prizes[i]);
        _cells[i]->SetAnchoredPosition({(static_cast<float>(i) - 6) * CELL_SIZE, 0});
    }
    _speed = _startSpeed;
    // Without an end callback Update turns the strip at a constant speed.
    _onEnd = {};
    _takeCell->Object().SetActive(false);
    _onTakeButton->Object().SetActive(false);
    _onStopButton->Object().SetActive(true);
    ShowAgainButton(0);
}

// Takes cells between 4 and 7 widths to the right of the mark, three at most, so that there is way
// left for braking.
std::vector<int> SuperboxWindowReceivePrize::GetNearestIndexes() const {
    std::vector<int> near;
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        const float x = _cells[i]->AnchoredPosition().x;
        if (_cells[i]->Object().Active() && x > 4 * CELL_SIZE && x < 7 * CELL_SIZE) near.push_back(static_cast<int>(i));
    }
    return near;
}
void SuperboxWindowReceivePrize::StopRotation(int index, engine::Callback<> onEnd) {
    _onStopButton->Object().SetActive(false);
    // The random part makes the strip rest off centre: a cell at 900 with 30 added travels 930 and
    // ends at -30.
    _distance = _cells[index]->AnchoredPosition().x + static_cast<float>(_random->Int(-70, 70));
    _onEnd = std::move(onEnd);
}

void SuperboxWindowReceivePrize::Update() {
    if (_speed <= 0) return;
    const float seconds = GetWorld().GetClock().Delta();
    if (!_onEnd) return Move(_speed * seconds);
    // The brake is ten times weaker over the last two cells, for a slow finish. The floor of 80
    // makes sure that the strip gets there.
    const float brake = _speedDown * (_distance < 2 * CELL_SIZE ? 0.1f : 1.f);
    _speed = std::max(_speed * (1 - seconds * brake), 80.f);
    // The last step is cut to what is left, so the strip doesn't overshoot: 4 units of way with 3
    // remaining become 3.
    const float way = std::min(_speed * seconds, _distance);
    Move(way);
    _distance -= way;
    if (_distance > 0) return;
    _speed = 0;
    // Emptied before the call, so that a callback set during it isn't lost.
    std::exchange(_onEnd, {})();
}
void SuperboxWindowReceivePrize::Move(float way) {
    float last = 0;
    for (const auto& cell : _cells) {
        cell->SetAnchoredPosition(cell->AnchoredPosition() - engine::Vector2{way, 0});
        if (cell->Object().Active()) last = std::max(last, cell->AnchoredPosition().x);
    }
    // Cells that have left on the left side queue up behind the rightmost one. If that is at 20
    // widths and two leave in one step, they go to 21 and 22.
    for (const auto& cell : _cells)
        if (cell->AnchoredPosition().x < -10 * CELL_SIZE) cell->SetAnchoredPosition({last += CELL_SIZE, 0});
}

void SuperboxWindowReceivePrize::EndRotate(const items::ItemForAdd& prize, const std::string& name) {
    _takeCell->Object().SetActive(true);
    _takeCell->Set(prize);
    _nameTakeItemText->SetText(name);
    _onTakeButton->Object().SetActive(true);
}
void SuperboxWindowReceivePrize::ShowAgainButton(int cost) {
    _onAgainButton->Object().SetActive(cost > 0);
    _costAgain->SetText(engine::ToText(cost));
}

// --- Its logic ---

void SuperboxReceivePrizeManager::Show() {
    // Counts the paid turns of this showing; the first turn is 0.
    _counter = 0;
    Rotate();
    WindowManager::Show();
}
void SuperboxReceivePrizeManager::Listen() {
    _view->Listen({this, &SuperboxReceivePrizeManager::OnTake}, {this, &SuperboxReceivePrizeManager::OnStop},
                  {this, &SuperboxReceivePrizeManager::OnAgain});
}
void SuperboxReceivePrizeManager::Rotate() {
    _prizes = _dropContainers.GetPrizes(_superboxUid, _random);
    for (items::ItemForAdd& each : _prizes) {
        const items::Item& item = *_items.Get(each.Uid);
        each.Icon = item.Icon;
        each.Kind = item.Kind;
        // A negative rarity is settled before the strip is shown, so the prize given has the
        // rarity that was seen.
        if (each.Rare < 0) each.Rare = _artefactRaiseData.GetRandomRare(_random);
    }
    _view->RotateCells(_prizes);
    // While the strip turns, closing does nothing; OnEndRotate sets the action again.
    _view->ListenClose({});
}

// The box goes and its prize comes in one frame, while the strip still turns.
void SuperboxReceivePrizeManager::OnStop() {
    const std::vector<int> candidates = _view->GetNearestIndexes();
    if (candidates.empty()) return;  // nothing is near enough: it turns on
    // Without a box in the mail there is nothing to pay with, so the window closes and no prize is
    // given.
    if (!_mailManager.GetLootboxCount(_superboxUid)) return CloseSelf();
    // GetRandom returns a place among the candidates: 1 out of {7, 8, 9} means prize 8.
    const int index = candidates[GetRandom(candidates)];
    _won = _prizes[index];
    _mailManager.RemoveLootBox(_superboxUid);
    _advancedShopManager.GiveReward(std::vector{_won}, "Superbox");
    if (_won.Uid != "Dublon") _analytics.SuperboxPrizeReceive(_won.Uid, _counter + 1);
    _view->StopRotation(index, {this, &SuperboxReceivePrizeManager::OnEndRotate});
}

// Once in a life the rarest prize is likely; each turn that was paid for makes dublons likelier.
int SuperboxReceivePrizeManager::GetRandom(const std::vector<int>& candidates) {
    const std::vector<loot::ItemEntry> entries = _dropContainers.GetAllEntries(_superboxUid);
    std::vector<int> chances;
    for (const int each : candidates) {
        const loot::ItemEntry& entry = entries.at(each);
        // A chance of 10 becomes 60 on the second paid turn; chances from 100 up stay as they are.
        const bool isLikelier = _counter > 0 && entry.Name == "Dublon" && entry.Chance < 100;
        chances.push_back(
            static_cast<int>(isLikelier ? entry.Chance * 3 * static_cast<float>(_counter) : entry.Chance));
    }
    // The smallest chance is raised to 400: {50, 30, 5} becomes {50, 30, 400}, so the last wins
    // about five times in six.
    if (!_dataService.GetBool(firstStop)) {
        *std::ranges::min_element(chances) = 400;
        _dataService.SetBool(firstStop, true);
    }
    int all = 0;
    for (const int each : chances) all += each;
    int left = _random.IntUpTo(0, all);
    // Chances are taken off until nothing is left: with {50, 30, 20} and 60, the first leaves 10
    // and the second is chosen. The last one needs no test.
    std::size_t at = 0;
    while (at + 1 < chances.size() && (left -= chances[at]) > 0) ++at;
    return static_cast<int>(at);
}

void SuperboxReceivePrizeManager::OnEndRotate() {
    std::string name = _localization.Get(_won.Uid, "Name");
    if (_won.Quantity > 1) name += engine::Format(" {0} {1}", _won.Quantity, _localization.Get("Text.Pieces"));
    _view->EndRotate(_won, name);
    const std::vector<int>& costs = _extraSettings.SuperBoxCostsForAgain;
    // With two costs, the button shows after the first and second turn but not after the third.
    if (_counter < static_cast<int>(costs.size())) _view->ShowAgainButton(costs[_counter]);
    _view->ListenClose({this, &SuperboxReceivePrizeManager::OnTake});
}
// The prize was given in OnStop; this closes the window and, except for dublons, shows what was
// won.
void SuperboxReceivePrizeManager::OnTake() {
    CloseSelf();
    if (_won.Uid != "Dublon") _advancedShopManager.ShowRewardPurchasePopup(_won.Uid, _won.Quantity, false, {});
}

// Another turn is another box.
void SuperboxReceivePrizeManager::OnAgain() {
    // The new box has to be in the mail before the next stop, which takes it out again.
    const engine::Callback<> paid(this, [this] {
        _mailManager.PutLootbox(_superboxUid, 1);
        ++_counter;
        Rotate();
    });
    // The cost exists because the button is shown only while the counter is below their number.
    // After a purchase offer the same turn is asked for again at the same cost, as only a payment
    // raises the counter.
    _dublonSignals.SubtractExtended.Fire({.Dublon = _extraSettings.SuperBoxCostsForAgain.at(_counter),
                                          .OnEnough = paid,
                                          .OnBuyOffer = {this, &SuperboxReceivePrizeManager::OnAgain},
                                          .Placement = "Superbox"});
}

}  // namespace shop

COMPONENT(shop::SuperboxWindowReceivePrize)
SERVICE(shop::SuperboxReceivePrizeManager)
TRAIT(shop::SuperboxReceivePrizeManager, ui::RequiredPauseSettings())
TRAIT(shop::SuperboxReceivePrizeManager, ui::OpensWithSound{"Reward"})
