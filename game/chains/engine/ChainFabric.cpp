#include "game/chains/engine/ChainFabric.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/chains/engine/Chain.h"
#include "game/chains/interrupts/IInterruptEventListener.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/runners/IRunner.h"
#include "game/chains/steps/ChainStep.h"
#include "game/chains/triggers/TimeTriggerFactory.h"

#include <algorithm>

namespace chains {

std::unique_ptr<IChain> ChainFabric::CreateChain(int priority, const ChainValue& row) const {
    std::vector<std::unique_ptr<IChainStep>> steps;
    for (const ChainStepValue& each : row.Steps)
        if (auto step = CreateChainStep(each)) steps.push_back(std::move(step));
    if (steps.size() != row.Steps.size() || steps.empty())
        engine::LogError(engine::Format("The chain \"{0}\" has steps that nobody can run, or none", row.Uid));
    if (steps.empty()) return nullptr;
    return std::make_unique<Chain>(row, priority, std::move(steps),
                                   _timeTriggers.Create(Chain::StartCondition(row), row.Uid));
}

std::unique_ptr<IChainStep> ChainFabric::CreateChainStep(const ChainStepValue& row) const {
    const auto runner = std::ranges::find(_runners, row.Type, &IRunner::StepType);
    if (runner == _runners.end()) return nullptr;
    std::vector<IInterruptEventListener*> listeners;
    if (row.interruptBehaviourType != EInterruptBehaviour::None)
        std::ranges::copy_if(_listeners, std::back_inserter(listeners),
                             [&](const IInterruptEventListener* listener) { return listener->IsForStep(row); });
    std::unique_ptr<ChainStep> step = (*runner)->CreateStep(row);
    step->Interruptible(_behaviours, std::move(listeners));
    return step;
}

}  // namespace chains

SERVICE(chains::ChainFabric)
