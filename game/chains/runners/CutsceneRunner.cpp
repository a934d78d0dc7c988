#include "engine/container/Service.h"
#include "game/chains/runners/StepRunner.h"
#include "game/chains/timelines/TimelineDirectorSystem.h"
#include "game/chains/timelines/TimelineSignals.h"

namespace chains {

struct CutsceneStep {
    explicit CutsceneStep(const StepParameters& row) : TimelineUid(row.First()) {}
    std::string TimelineUid;
};

struct CutsceneRunnerNeeds {
    using FromContainer = void;
    TimelineDirectorSystem& _timelines;
    PlayTimeline& _play;
    StopAllTimeLines& _stopAll;
    TimelineEnd& _end;
    TimelineFailed& _failed;
};

class CutsceneRunner final : public AStepRunner<CutsceneStep>, CutsceneRunnerNeeds {
public:
    CutsceneRunner(StepRunnerNeeds needs, CutsceneRunnerNeeds own)
        : AStepRunner(EStep::Cutscene, needs), CutsceneRunnerNeeds(own) {
        _end.Listen(this, &CutsceneRunner::OnEnd);
        _failed.Listen(this, &CutsceneRunner::OnEnd);
    }
    bool CanRun(IChain&, IChainStep& step) override { return _timelines.CanStart(Told(step).TimelineUid); }

private:
    void Begin(const RunningStep&, const CutsceneStep& step) override { _play.Fire(step.TimelineUid); }
    void BreakOff(const RunningStep&) override { _stopAll.Fire(); }
    bool ReportsEnd() const override { return true; }
    void OnEnd(const std::string& uid) {
        EndWhere([&](const CutsceneStep& step) { return step.TimelineUid == uid; });
    }
};

}  // namespace chains

SERVICE(chains::CutsceneRunner)
