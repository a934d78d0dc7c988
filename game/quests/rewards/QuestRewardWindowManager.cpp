#include "game/quests/rewards/QuestRewardWindowManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/settings/AbTestManager.h"
#include "game/app/startup/ApplicationProxy.h"
#include "game/framework/localization/Localization.h"
#include "game/quests/rewards/RewardCells.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

namespace quests {

// --- What is seen ---

void QuestRewardWindowView::Set(const FullInfoQuest& quest) {
    _buttonsGroup->SetAlpha(0);  // it appears anew
    _questName->SetText(_localization->Get(quest.DbValue->LocalizationName));
    ShowRewards(_rewardCells, quest, *_items);
    _doubleButton->Object().SetActive(quest.DbValue->KindByReward != ModernQuestKindByReward::NoDoubleReward);
}
void QuestRewardWindowView::HideVideoIcon() {
    _videoIcon->SetActive(false);
    _videoText->SetAnchoredPosition({});
}

void QuestRewardWindowView::Listen(engine::Callback<> onDouble, engine::Callback<> onClose) {
    const engine::Callback<> arm(this, [this, onDouble, onClose] {
        _doubleButton->Listen(onDouble);
        _closeButton->Listen(onClose);
        ListenClose(onClose);
    });
    _buttonsGroup->Alpha() < 1 ? ShowFade(arm) : arm();
}
// Nobody waits until the last shade has gone before he takes what he sees.
void QuestRewardWindowView::ShowFade(engine::Callback<> onSeen) {
    constexpr double untilSeen = 0.5;
    auto& tweens = GetWorld().Get<engine::Tweens>();
    const auto appear = [&](engine::Group& group, float seconds) {
        group.SetAlpha(0);
        return tweens.Fade(group, 1, seconds).SetEase(engine::Ease::Linear).SetTiming(engine::Timing::Real);
    };
    appear(*_headerGroup, 1.25f);
    appear(*_rewardsGroup, 2);
    _appearing = appear(*_buttonsGroup, 1.25f);
    _seen = GetWorld().Get<engine::Later>().In(this, untilSeen, std::move(onSeen), engine::Timing::Real);
}
void QuestRewardWindowView::Unlisten() {
    _appearing.Kill();
    _seen.Cancel();
    _doubleButton->Unlisten();
    _closeButton->Unlisten();
}

// --- What it does ---

void QuestRewardWindowManager::Initialize() {
    _application.OnAppFoldWithoutAd().Watch(this, [this](bool isFolded) {
        if (isFolded && _isOpen) _windows.Close<QuestRewardWindowManager>();
    });
}
void QuestRewardWindowManager::Open(QuestRewardWindowValue value) {
    _value = std::move(value);
    _isOpen = true;
    _view->Set(_value.Quest);
    if (_abTests.GetGroupForTest("VideoIconRewardQuest") == app::AbTestGroupName::Without_Icon) _view->HideVideoIcon();
}
void QuestRewardWindowManager::Listen() {
    _view->Listen({this, &QuestRewardWindowManager::OnDouble}, {this, [this] { CloseSelf(); }});
}
void QuestRewardWindowManager::Hide(engine::Callback<> onComplete) {
    Extends::Hide(std::move(onComplete));
    if (!std::exchange(_isOpen, false)) return;
    const engine::Callback<> onClose = std::exchange(_value.OnClose, {});
    onClose();
}

void QuestRewardWindowManager::OnDouble() {
    const auto record = _value.Quest.SaveValue;
    _advertise.ShowVideo("quest_reward_double", {this, [this, record] {
                                                     if (!_isOpen || record != _value.Quest.SaveValue) return;
                                                     record->IsDoubled = true;
                                                     _windows.Close<QuestRewardWindowManager>();
                                                 }});
}

}  // namespace quests

COMPONENT(quests::QuestRewardWindowView)
SERVICE(quests::QuestRewardWindowManager)
TRAIT(quests::QuestRewardWindowManager, ui::RequiredPauseSettings())
TRAIT(quests::QuestRewardWindowManager, ui::OpensWithSound{"Reward"})
