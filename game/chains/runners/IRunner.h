#pragma once
#include <memory>

namespace chains {

class ChainStep;
enum class EStep;
struct ChainStepValue;
struct IChain;
struct IChainStep;

// Makes the steps of one kind, and does what they say.
struct IRunner {
    virtual ~IRunner() = default;
    virtual EStep StepType() const = 0;
    virtual std::unique_ptr<ChainStep> CreateStep(const ChainStepValue& row) = 0;
    virtual bool CanRun(IChain& chain, IChainStep& step) = 0;  // asked before a chain starts or goes on after a break
    virtual void Run(IChain& chain, IChainStep& step) = 0;
    virtual void Stop(IChain& chain) = 0;  // breaks off what runs for it; the chain stays where it is
};

}  // namespace chains
