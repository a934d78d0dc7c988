#pragma once
#include "engine/core/Life.h"
#include "game/chains/engine/IChain.h"
#include "game/offers/perks/PerkNames.h"

namespace chains {

class InterruptBehaviours;
struct ChainStepValue;
struct IInterruptEventListener;
struct IRunner;

// A row of the table as a step that can run. The runner of its kind makes it, and adds what the row tells that kind.
class ChainStep : public engine::Trackable, public IChainStep {
public:
    ChainStep(const ChainStepValue& row, IRunner& runner, bool isBackground);
    virtual ~ChainStep() = default;
    void Interruptible(InterruptBehaviours& behaviours, std::vector<IInterruptEventListener*> listeners);

    const std::string& Uid() const override;
    EInterruptBehaviour InterruptBehaviour() const override;
    app::EMechanic UnblockedMechanics() const override;
    app::EMechanic BlockedMechanics() const override;
    const std::vector<std::string>& UnblockedRecipes() const override;
    const std::vector<std::string>& FreeRecipes() const override { return _freeRecipes; }
    const std::vector<std::string>& Replaced() const override { return _replaced; }
    offers::PerkNames FreePerk() const override { return _freePerk; }
    EStepFlags Flags() const override;
    bool IsBackground() const override { return _isBackground; }

    void Start(IChain& chain) override;
    bool CanRun(IChain& chain) override;
    void ListenInterruption() override;
    void UnlistenInterruption() override;

private:
    void Interrupt();

    const ChainStepValue& _row;
    IRunner& _runner;
    const std::vector<std::string> _freeRecipes, _replaced;
    const offers::PerkNames _freePerk;
    const bool _isBackground;
    InterruptBehaviours* _behaviours = nullptr;
    std::vector<IInterruptEventListener*> _listeners;
    IChain* _chain = nullptr;  // while it runs
};

template <class Parameters>
class ChainStepWith final : public ChainStep {
public:
    ChainStepWith(const ChainStepValue& row, IRunner& runner, bool isBackground, Parameters parameter)
        : ChainStep(row, runner, isBackground), Parameter(std::move(parameter)) {}
    const Parameters Parameter;
};

}  // namespace chains
