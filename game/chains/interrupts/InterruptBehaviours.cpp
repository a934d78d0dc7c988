#include "game/chains/interrupts/InterruptBehaviours.h"

#include "engine/container/Service.h"
#include "game/chains/engine/IChain.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/save/ChainSaveService.h"

namespace chains {

void InterruptBehaviours::Interrupt(IChain& chain, IChainStep& step) {
    using enum EInterruptBehaviour;
    const EInterruptBehaviour behaviour = step.InterruptBehaviour();
    if (behaviour == None) return;
    if (behaviour == Finish) return this->Finish(chain);
    step.UnlistenInterruption();
    switch (behaviour) {
        case Skip:
            return chain.Skip();
        case Rollback:
            return ResumeAt(chain, chain.GetFirstBefore(Checkpoint, step.Uid()));
        case Restart:
            return ResumeAt(chain, "");
        default:
            return chain.SetIsInterrupted(true);
    }
}

void InterruptBehaviours::ResumeAt(IChain& chain, const std::string& step) {
    chain.SetStep(step.empty() ? chain.Steps().front()->Uid() : step);
    chain.SetIsInterrupted(true);
    _save.Save(chain.Uid(), chain.CurrentStep()->Uid(), EChainStatus::Active);
}

void InterruptBehaviours::Finish(IChain& chain) {
    GatesOfSteps all;
    for (const auto& step : chain.Steps()) all.Add(*step);
    _gates.Apply(all);
    if (IChainStep* current = chain.CurrentStep()) current->UnlistenInterruption();
    chain.End();
}

}  // namespace chains

SERVICE(chains::InterruptBehaviours)
