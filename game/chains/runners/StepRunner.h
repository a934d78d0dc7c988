#pragma once
// What all kinds of steps have in common. A kind adds what it is told, and its own work:
//
//     struct KettleStep { explicit KettleStep(const StepParameters& row) : Uid(row.Get("kettle:")) {} std::string Uid; };
//     class KettleRunner final : public AStepRunner<KettleStep> {
//         void Begin(const RunningStep& running, const KettleStep& step) override;   and End(running) when it is done
//         ...
//
// Each works for any number of chains at once.

#include "engine/container/Container.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/runners/IRunner.h"
#include "game/chains/steps/ChainStep.h"
#include "game/chains/steps/StepGates.h"
#include "game/chains/steps/StepParameters.h"

#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct PlayerLookAt;
}
namespace building {
struct RemoveNow;
}
namespace world {
class FlyView;
}

namespace chains {

struct ChainStepEnded;

struct RunningStep {
    IChain* Chain;
    IChainStep* Step;
    bool operator==(const RunningStep&) const = default;
};

struct StepRunnerNeeds {
    using FromContainer = void;
    StepGates _gates;
    ads::AnalyticsRaft& _analyticsRaft;
    ChainStepEnded& _chainStepEnded;
    app::PlayerLookAt& _playerLookAt;
    world::FlyView* _flyView;
    building::RemoveNow* _removeNow;
};

class StepRunner : public engine::Implements<IRunner>, protected StepRunnerNeeds {
public:
    virtual ~StepRunner() = default;
    EStep StepType() const final { return _type; }
    bool CanRun(IChain&, IChainStep&) override { return true; }
    void Run(IChain& chain, IChainStep& step) final;
    void Stop(IChain& chain) final;

protected:
    StepRunner(EStep type, const StepRunnerNeeds& needs);

    virtual void Begin(const RunningStep& running) = 0;
    virtual void Finish(const RunningStep&) {}                      // in any case, before another begins
    virtual void BreakOff(const RunningStep&) {}                    // stops what Begin has begun
    virtual bool IsDone(const IChainStep&) const { return false; }  // before it begins: the chain passes on
    virtual bool ReportsEnd() const { return false; }

    void End(const RunningStep& running);  // once: the chain goes on
    const std::vector<RunningStep>& Steps() const { return _running; }

private:
    void Look(EStepFlags flags);
    void SetFree(const RunningStep& running, bool free);
    bool Forget(const RunningStep& running);

    const EStep _type;
    std::vector<RunningStep> _running;
};

template <class Parameters>
class AStepRunner : public StepRunner {
public:
    std::unique_ptr<ChainStep> CreateStep(const ChainStepValue& row) final {
        return std::make_unique<ChainStepWith<Parameters>>(row, *this, _isBackground,
                                                           Parameters(StepParameters(row.Parameters)));
    }

protected:
    AStepRunner(EStep type, const StepRunnerNeeds& needs, bool isBackground = false)
        : StepRunner(type, needs), _isBackground(isBackground) {}

    static const Parameters& Told(const IChainStep& step) {
        return static_cast<const ChainStepWith<Parameters>&>(step).Parameter;
    }
    virtual void Begin(const RunningStep& running, const Parameters& step) = 0;
    void Begin(const RunningStep& running) final { Begin(running, Told(*running.Step)); }
    template <class F>
    void EndWhere(F holds) {  // all steps of which that holds
        for (const RunningStep& each : std::vector(Steps()))
            if (holds(Told(*each.Step))) End(each);
    }

private:
    const bool _isBackground;  // for rows without "background:"
};

}  // namespace chains
