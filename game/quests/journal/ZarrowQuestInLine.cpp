#include "game/quests/journal/ZarrowQuestInLine.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/SwitchButtons.h"

#include <algorithm>

namespace quests {

void QuestRewardView::Set(const std::string& icon, int quantity) {
    ui::UISupport::SetSprite(_icon.Get(), icon);
    _quantity->SetText(engine::ToText(quantity));
}

// --- What it tells ---

void ZarrowQuestInLine::Set(const FullInfoQuest& quest) {
    _quest = quest;
    const Condition* step = quest.CurrentCondition();
    _name->SetText(_localization->Get(quest.DbValue->LocalizationName));
    _step->SetText(_localization->Get((step ? *step : quest.DbValue->EndConditions.back()).LocalizationKey));
    _descr->SetText(_localization->Get(quest.DbValue->LocalizationDescr));
    ui::UISupport::SetSprite(_icon.Get(), quest.DbValue->Icon);
    const auto [current, max] = GetCurrentAndMax(quest);
    const char* progress = quest.DbValue->EndConditions.size() == 1 ? "Quest.Progress" : "Quest.Steps";
    _progressText->SetText(engine::Format(_localization->Get(progress), current, max));
    _progressLine->SetFillAmount(float(current) / float(std::max(max, 1)));
}
ZarrowQuestInLine::Progress ZarrowQuestInLine::GetCurrentAndMax(const FullInfoQuest& quest) {
    const auto& asked = quest.DbValue->EndConditions;
    const auto& open = quest.SaveValue->Remaining;
    if (asked.size() == 1) return {asked[0].Count - open[0].Count, asked[0].Count};
    return {static_cast<int>(std::ranges::count_if(open, &Condition::IsDone)), static_cast<int>(asked.size())};
}
void ZarrowQuestInLine::SetRewards(int xp) {
    const auto& rewards = _quest.DbValue->Rewards;
    const int times = _quest.SaveValue->IsDoubled ? 2 : 1;
    for (std::size_t i = 0; i < _rewards.size(); ++i) {
        _rewards[i]->Object().SetActive(i < rewards.size());
        if (i < rewards.size()) _rewards[i]->Set(_items->Get(rewards[i].Item)->Icon, rewards[i].Quantity * times);
    }
    _xpAmount->SetText(engine::ToText(xp * times));
}

// --- What it offers ---

void ZarrowQuestInLine::Listen(const QuestLineActions& actions) {
    const auto listen = [this](ui::UISimpleButton* button, const QuestLineActions::Action& action) {
        if (button) button->Listen(engine::Callback<>(this, [this, action] { action(FullInfoQuest(_quest)); }));
    };
    listen(_showButton.Get(), actions.OnShow);
    listen(_takeButton.Get(), actions.OnTake);
    listen(_doubleButton.Get(), actions.OnDouble);
    listen(_trackButton.Get(), actions.OnTrack);
    listen(_startQuestButton.Get(), actions.OnStartQuest);
}

void ZarrowQuestInLine::DisableAllButton() {
    for (engine::Component* each : std::initializer_list<engine::Component*>{
             _doubleButton.Get(), _showButton.Get(), _takeButton.Get(), _startQuestButton.Get(), _trackButton.Get()})
        if (each) each->Object().SetActive(false);
    _rewardBack->SetActive(false);
}
void ZarrowQuestInLine::RefreshButtons(bool isShow, bool isTake, bool isDouble, bool isTrack) {
    DisableAllButton();
    _takeButton->Object().SetActive(isTake);
    _rewardBack->SetActive(isTake);
    if (isDouble && _doubleButton)
        _doubleButton->Object().SetActive(true);
    else if (isTrack && !isTake)
        _trackButton->Object().SetActive(true);
    else if (isShow && !isTake)
        _showButton->Object().SetActive(true);
}
void ZarrowQuestInLine::SetQuestStartButtons(bool isQuestStart, bool isEnabled) {
    _progressLine->Object().Parent()->SetActive(!isQuestStart);
    _progressText->Object().SetActive(!isQuestStart);
    if (isQuestStart) DisableAllButton();
    _startQuestButton->Object().SetActive(isQuestStart);
    _startQuestButton->Set(isEnabled);
}
void ZarrowQuestInLine::SwitchTrack(bool isTrack) { _trackButton->Set(isTrack); }

}  // namespace quests

COMPONENT(quests::QuestRewardView)
COMPONENT(quests::ZarrowQuestInLine)
