#include "game/chains/steps/ChainStep.h"

#include "game/chains/interrupts/IInterruptEventListener.h"
#include "game/chains/interrupts/InterruptBehaviours.h"
#include "game/chains/rows/ChainsData.h"
#include "game/chains/runners/IRunner.h"
#include "game/chains/steps/StepParameters.h"

#include <utility>

namespace chains {

ChainStep::ChainStep(const ChainStepValue& row, IRunner& runner, bool isBackground)
    : _row(row),
      _runner(runner),
      _freeRecipes(StepParameters(row.FreeEntities).All("freeBuilding:")),
      _replaced(StepParameters(row.FreeEntities).All("freeWhileNone:")),
      _freePerk(StepParameters(row.FreeEntities).Get("freePerk:", offers::PerkNames::NotDefined)),
      _isBackground(StepParameters(row.Parameters).Get("background:", isBackground)) {}
void ChainStep::Interruptible(InterruptBehaviours& behaviours, std::vector<IInterruptEventListener*> listeners) {
    _behaviours = &behaviours;
    _listeners = std::move(listeners);
}

const std::string& ChainStep::Uid() const { return _row.Uid; }
EInterruptBehaviour ChainStep::InterruptBehaviour() const { return _row.interruptBehaviourType; }
app::EMechanic ChainStep::UnblockedMechanics() const { return _row.UnblockedMechanics; }
app::EMechanic ChainStep::BlockedMechanics() const { return _row.BlockedMechanics; }
const std::vector<std::string>& ChainStep::UnblockedRecipes() const { return _row.UnblockedRecipes; }
EStepFlags ChainStep::Flags() const { return _row.Flags; }

void ChainStep::Start(IChain& chain) {
    _chain = &chain;
    ListenInterruption();
    _runner.Run(chain, *this);
}
bool ChainStep::CanRun(IChain& chain) { return _runner.CanRun(chain, *this); }

void ChainStep::ListenInterruption() {
    for (IInterruptEventListener* listener : _listeners) listener->OnInterrupt().Listen(this, &ChainStep::Interrupt);
}
void ChainStep::UnlistenInterruption() {
    for (IInterruptEventListener* listener : _listeners) listener->OnInterrupt().Unlisten(this);
    if (IChain* chain = std::exchange(_chain, nullptr)) _runner.Stop(*chain);
}
void ChainStep::Interrupt() {
    if (_chain) _behaviours->Interrupt(*_chain, *this);  // another's end may have stopped it just now
}

}  // namespace chains
