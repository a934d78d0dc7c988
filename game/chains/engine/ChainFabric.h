#pragma once
#include "engine/container/Requests.h"
#include "game/chains/engine/IChain.h"

namespace chains {

class InterruptBehaviours;
class TimeTriggerFactory;
struct ChainStepValue;
struct ChainValue;
struct IInterruptEventListener;
struct IRunner;

struct ChainFabricNeeds {
    using FromContainer = void;
    engine::All<IRunner> _runners;
    engine::All<IInterruptEventListener> _listeners;
    InterruptBehaviours& _behaviours;
    TimeTriggerFactory& _timeTriggers;
};

// Makes chains from the rows of the table.
class ChainFabric final : public engine::Implements<>, ChainFabricNeeds {
public:
    explicit ChainFabric(ChainFabricNeeds needs) : ChainFabricNeeds(std::move(needs)) {}
    std::unique_ptr<IChain> CreateChain(int priority, const ChainValue& row) const;  // none for one without steps

private:
    std::unique_ptr<IChainStep> CreateChainStep(const ChainStepValue& row) const;  // none for a kind that nobody runs
};

}  // namespace chains
