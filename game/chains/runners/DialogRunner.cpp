#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/runners/StepRunner.h"
#include "game/npc/dialogs/ModernDialogData.h"

namespace chains {

struct DialogStep {
    explicit DialogStep(const StepParameters& row)
        : DialogUid(row.Get("dialog:")), NeedWaitForEnd(row.Get("waitForEnd:", false)) {}
    std::string DialogUid;
    bool NeedWaitForEnd;
};

class DialogRunner final : public AStepRunner<DialogStep> {
public:
    DialogRunner(StepRunnerNeeds needs, app::StatisticsHappened& happened, app::StatisticsAdd& statisticsAdd)
        : AStepRunner(EStep::Dialog, needs), _statisticsAdd(statisticsAdd) {
        happened.Listen(this, [this](const std::string& key, int) {
            EndWhere(
                [&](const DialogStep& step) { return npc::ModernDialogData::GetShowEndEvent(step.DialogUid) == key; });
        });
    }

private:
    void Begin(const RunningStep& running, const DialogStep& step) override {
        _statisticsAdd.Fire(npc::ModernDialogData::GetStartEvent(step.DialogUid), 1);
        if (!step.NeedWaitForEnd) End(running);
    }
    bool ReportsEnd() const override { return true; }
    app::StatisticsAdd& _statisticsAdd;
};

}  // namespace chains

SERVICE(chains::DialogRunner)
