#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/checks/PlayerStateValidator.h"
#include "game/chains/hud/ScreenHintSignals.h"
#include "game/chains/runners/StepRunner.h"

#include <algorithm>

namespace chains {

struct ScreenHintStep {
    explicit ScreenHintStep(const StepParameters& row)
        : Value{row.Get("anchor:"), row.Get("loc:"), row.Get("animation:")}, EndConditions(row.All("condition:")) {}
    ScreenHintOpenValue Value;
    std::vector<std::string> EndConditions;
};

// Tells the player what to do, until he has done it.
class ScreenHintRunner final : public AStepRunner<ScreenHintStep> {
public:
    ScreenHintRunner(StepRunnerNeeds needs, app::StatisticsHappened& happened, ShowScreenHint& show,
                     HideScreenHint& hide, PlayerStateValidator& player)
        : AStepRunner(EStep::ScreenHint, needs), _show(show), _hide(hide), _player(player) {
        happened.Listen(this, [this](const std::string& key, int) {
            EndWhere([&](const ScreenHintStep& step) { return std::ranges::count(step.EndConditions, key) > 0; });
        });
    }
    bool CanRun(IChain&, IChainStep&) override { return !_player.IsBusy(); }

private:
    void Begin(const RunningStep&, const ScreenHintStep& step) override { _show.Fire(step.Value); }
    void Finish(const RunningStep&) override {
        _hide.Fire();
        if (!Steps().empty()) _show.Fire(Told(*Steps().back().Step).Value);  // another chain's
    }
    bool ReportsEnd() const override { return true; }

    ShowScreenHint& _show;
    HideScreenHint& _hide;
    PlayerStateValidator& _player;
};

}  // namespace chains

SERVICE(chains::ScreenHintRunner)
