#include "engine/container/Service.h"
#include "game/chains/runners/StepRunner.h"
#include "game/quests/core/ModernQuest.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"

namespace chains {

struct QuestStep {
    explicit QuestStep(const StepParameters& row)
        : QuestUid(row.Get("quest:")), IsForceLookToMarker(row.Get("forceLook:", false)) {}
    std::string QuestUid;
    bool IsForceLookToMarker;
};

struct QuestRunnerNeeds {
    using FromContainer = void;
    quests::ModernQuestRun& _run;
    quests::ModernQuestComplete& _complete;
    quests::ModernQuestEndAndRewarded& _rewarded;
    quests::QuestsChecker& _checker;
};

// Gives the player a quest, and waits until he has its reward.
class QuestRunner final : public AStepRunner<QuestStep>, QuestRunnerNeeds {
public:
    QuestRunner(StepRunnerNeeds needs, QuestRunnerNeeds own)
        : AStepRunner(EStep::Quest, needs, true), QuestRunnerNeeds(own) {
        using enum quests::ModernQuestKindByReward;
        _complete.Listen(this, [this](const quests::FullInfoQuest& quest) {
            const auto reward = quest.DbValue->KindByReward;
            if (reward == NoInterface || reward == InstantReward) EndQuest(quest.Uid());
        });
        _rewarded.Listen(this, [this](const quests::FullInfoQuest& quest) { EndQuest(quest.Uid()); });
        // A quest that ended just before the game did fires nothing any more, so the checker is asked, too.
        _checker.Listen({this, [this] { EndWhere([](const QuestStep& step) { return IsRewarded(step); }); }});
    }

private:
    static bool IsRewarded(const QuestStep& step) { return quests::QuestsChecker::IsQuestRewarded(step.QuestUid); }
    bool IsDone(const IChainStep& step) const override { return IsRewarded(Told(step)); }
    bool ReportsEnd() const override { return true; }
    void Begin(const RunningStep&, const QuestStep& step) override {
        _run.Fire(step.QuestUid, step.IsForceLookToMarker);
    }
    void EndQuest(const std::string& uid) {
        EndWhere([&](const QuestStep& step) { return step.QuestUid == uid; });
    }
};

}  // namespace chains

SERVICE(chains::QuestRunner)
