#pragma once
#include "engine/container/Container.h"
#include "game/chains/steps/StepGates.h"

namespace chains {

class ChainSaveService;
struct IChain;
struct IChainStep;

// What becomes of a chain whose step was broken off: the step says which.
class InterruptBehaviours final : public engine::Implements<> {
public:
    InterruptBehaviours(ChainSaveService& save, StepGates gates) : _save(save), _gates(gates) {}
    void Interrupt(IChain& chain, IChainStep& step);
    void Finish(IChain& chain);  // opens all that its steps would have opened

private:
    void ResumeAt(IChain& chain, const std::string& step);

    ChainSaveService& _save;
    const StepGates _gates;
};

}  // namespace chains
