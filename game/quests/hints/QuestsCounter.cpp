#include "game/quests/hints/QuestsCounter.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Tween.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/ui/support/UISupport.h"

#include <algorithm>

namespace quests {

QuestsCounter::QuestsCounter(ModernQuestsChange& change, app::StatisticsHappened& happened) {
    change.Listen(this, [this](const std::vector<FullInfoQuest>& quests) {
        _lastQuests = quests;
        Recount();
    });
    happened.Listen(this, [this](const std::string& key, int) {
        if (key.starts_with("journal.tab."))
            for (const std::string& uid : QuestsChecker::QuestsStarted()) _clicked.insert(uid);
        if (key == "journal.close") Recount();
    });
}

void QuestsCounter::Recount() {
    using enum ModernQuestState;
    const auto isSeen = [](const FullInfoQuest& quest) {
        return quest.DbValue->KindByReward != ModernQuestKindByReward::NoInterface;
    };
    const auto newest = std::ranges::find_if(_lastQuests, [&](const FullInfoQuest& quest) {
        return quest.IsOfStory() && quest.IsIn(Run) && isSeen(quest) && !_clicked.contains(quest.Uid());
    });
    const bool isUntouched =
        newest != _lastQuests.end() && std::ranges::none_of(newest->SaveValue->Remaining, &Condition::IsDone);
    // Rewards, or else what he may begin: while one runs, or the story goes on, the others wait.
    const auto waiting = [&](ModernQuestKind kind) {
        const auto countOf = [&](ModernQuestState state) {
            return static_cast<int>(std::ranges::count_if(_lastQuests, [&](const FullInfoQuest& quest) {
                return isSeen(quest) && quest.Is(kind) && quest.IsIn(state);
            }));
        };
        const int rewards = countOf(PendingReward);
        return rewards || isUntouched || countOf(Run) ? rewards : countOf(PendingChoose);
    };
    const QuestCounterValue count{isUntouched, waiting(ModernQuestKind::Normal), waiting(ModernQuestKind::Daily)};
    if (std::exchange(_count, count) != count) Changed.Fire();
}
int QuestsCounter::Count(ModernQuestKind kind) const {
    using enum ModernQuestKind;
    return kind == Normal                      ? _count.NormalCount
           : kind == Daily                     ? _count.DailyCount
           : kind == Diary || kind == Parallel ? _count.StoryCount
                                               : 0;
}

// The badge of a button: how many quests of its kind there are to look at.
class QuestButtonMarker final : public engine::Component {
public:
    void Inject(QuestsCounter* counter) { _questsCounter = counter; }
    FIELDS(_kind, _count, _go)

private:
    void Start() override {
        if (_questsCounter) _questsCounter->Changed.Listen(this, &QuestButtonMarker::OnChange);
    }
    void OnEnable() override { OnChange(); }
    void OnChange() {
        constexpr float seconds = 1;
        const int count = _questsCounter ? _questsCounter->Count(_kind) : 0;
        if (count) _count->SetText(count == 1 ? "!" : engine::ToText(count));
        ui::UISupport::DoAlpha(*_go, count ? 1 : 0, seconds);
    }
    ModernQuestKind _kind = ModernQuestKind::Normal;
    engine::Ref<engine::Text> _count;
    engine::Ref<engine::Group> _go;
    QuestsCounter* _questsCounter = nullptr;
};

}  // namespace quests

SERVICE(quests::QuestsCounter)
COMPONENT(quests::QuestButtonMarker)
