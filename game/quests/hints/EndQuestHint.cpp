#include "game/quests/hints/EndQuestHint.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/items/table/Items.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/quests/journal/ZarrowQuestInLine.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

namespace quests {

class ModernQuestsZarrowJournalManager;

void EndQuestHintView::Show(const std::string& icon, int quantity, engine::Callback<> onGetReward) {
    _reward->Set(icon, quantity);
    _getReward->Listen(std::move(onGetReward));
    _animator->Set("visible", true);
    GetWorld().Get<engine::Later>().In(this, _timeToShow, &EndQuestHintView::Hide, engine::Timing::Real);
}
void EndQuestHintView::Hide() { _animator->Set("visible", false); }

EndQuestHintManager::EndQuestHintManager(EndQuestHintView* view, EndQuestHintManagerNeeds needs,
                                         ModernQuestComplete& complete)
    : Extends(view), EndQuestHintManagerNeeds(needs) {
    complete.Listen(this, &EndQuestHintManager::OnComplete);
}
void EndQuestHintManager::OnComplete(const FullInfoQuest& quest) {
    using enum ModernQuestKindByReward;
    const auto reward = quest.DbValue->KindByReward;
    if (!_view || reward == NoInterface || reward == InstantReward || quest.SaveValue->IsTookReward) return;
    const TabNames tab = quest.Is(ModernQuestKind::Daily)         ? TabNames::DailyQuests
                         : quest.Is(ModernQuestKind::Achievement) ? TabNames::Achievements
                                                                  : TabNames::StoryQuests;
    const engine::Callback<> openJournal{
        this, [this, tab, uid = quest.Uid()] {
            _view->Hide();
            _windows.Window<ModernQuestsZarrowJournalManager, OpenJournalPanelValue>().Fire({.Tab = tab, .Value = uid});
        }};
    const auto& rewards = quest.DbValue->Rewards;
    if (rewards.empty())
        _view->Show("XP_icon", _experience.GetAmountExperience(player::ExpType::Quest), openJournal);
    else
        _view->Show(_items.Get(rewards[0].Item)->Icon, rewards[0].Quantity, openJournal);
    _isShown = true;
}
void EndQuestHintManager::Tick() {
    if (_isShown && _view) _view->SetCovered(_windows.OpenWindows() > 1);
}

}  // namespace quests

COMPONENT(quests::EndQuestHintView)
SERVICE(quests::EndQuestHintManager)
