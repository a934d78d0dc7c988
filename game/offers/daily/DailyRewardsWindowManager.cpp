#include "game/offers/daily/DailyRewardsWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/offers/daily/DailyRewardsUnlockSystem.h"
#include "game/shop/advanced/AdvancedShopManager.h"
#include "game/shop/lootboxes/SuperboxManagerBase.h"
#include "game/shop/mail/MailManager.h"

#include <algorithm>

namespace offers {

void DailyRewardsWindowManager::Show() {
    const auto& rewards = _state.Rewards();
    _view->Cells(rewards.size());
    for (int i = 0; i < static_cast<int>(rewards.size()); ++i) ShowDay(i);
    Extends::Show();
}
void DailyRewardsWindowManager::ShowDay(int index) {
    using enum ECellType;
    const items::ItemForAdd& reward = _state.Rewards()[index];
    const int day = index + 1;
    const bool isRare = day % 8 == 0, isActive = _state.StatusOf(index) == ERewardStatus::Available;
    DailyRewardCell& cell = *_view->Cells(_state.Rewards().size())[index];
    cell.SetTexts(_localization.Get("DayView.Text") + " " + engine::ToText(day), _localization.Get(reward.Uid, "Name"));
    cell.SetReward(_items.Get(reward.Uid)->Icon, reward.Quantity);
    cell.SetLook(_looks.GetByType(isActive ? (isRare ? ActiveRare : Active) : (isRare ? InactiveRare : Inactive)),
                 _state.StatusOf(index) == ERewardStatus::Collected);
}

void DailyRewardsWindowManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }}, {this, &DailyRewardsWindowManager::OnTake},
                  {this, &DailyRewardsWindowManager::OnSelect});
    _state.OnRewardChanged.Listen(this, [this](int index) {
        ShowDay(index);
        _view->SelectCell(index);
    });
    const int waiting = _state.FirstAvailable();
    const int next = std::min(_state.NextRewardIdx(), static_cast<int>(_state.Rewards().size()) - 1);
    _view->SelectCell(waiting >= 0 ? waiting : next);
}
void DailyRewardsWindowManager::Unlisten() {
    _state.OnRewardChanged.Unlisten(this);
    Extends::Unlisten();
}

void DailyRewardsWindowManager::Tick() {
    if (!_view || !_view->Running()) return;
    const int left = _unlockSystem.RemainTime();
    if (std::exchange(_shownSeconds, left) != left) _view->SetTime(left);
}
void DailyRewardsWindowManager::OnSelect(int index) {
    _view->ShowTake(_state.StatusOf(index), index - _state.NextRewardIdx() + 1);
}

void DailyRewardsWindowManager::OnTake() {
    const int index = _view->SelectedIdx(), day = index + 1;
    if (_state.StatusOf(index) != ERewardStatus::Available) return;
    const items::ItemForAdd reward = _state.Rewards()[index];
    _state.Collect(index);
    _analytics.SendDailyReward(day, reward.Uid);
    if (reward.Uid.starts_with("SuperBox")) {
        _mail.PutLootbox(reward.Uid, reward.Quantity);  // until its prize is drawn
        _windows.Window<shop::SuperboxManagerBase, shop::SuperboxWindowValue>().Fire(
            {.Uid = reward.Uid, .Type = shop::TypeSuperbox::Free});
    } else {
        _shop.GiveReward({reward.Uid, reward.Quantity}, engine::Format("Daily_rewards.{0}", day));
        _shop.ShowRewardPurchasePopup(reward.Uid, reward.Quantity, false, {});
    }
}

}  // namespace offers

SERVICE(offers::DailyRewardsWindowManager)
TRAIT(offers::DailyRewardsWindowManager, ui::RequiredPauseSettings())
TRAIT(offers::DailyRewardsWindowManager, ui::OpensWithSound{"Reward"})
