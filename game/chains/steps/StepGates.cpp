#include "game/chains/steps/StepGates.h"

#include "game/app/save/BlockMechanicsService.h"
#include "game/chains/engine/IChain.h"
#include "game/craft/recipes/BlockRecipesService.h"

namespace chains {

void GatesOfSteps::Add(const IChainStep& step) {
    Opened |= step.UnblockedMechanics();
    Closed = (Closed & ~step.UnblockedMechanics()) | step.BlockedMechanics();
    Opened &= ~Closed;
    Recipes.insert(Recipes.end(), step.UnblockedRecipes().begin(), step.UnblockedRecipes().end());
}
void StepGates::Apply(const GatesOfSteps& gates) const {
    if (gates.Opened != app::EMechanic::Nothing) _blockMechanicsService.Unblock(gates.Opened);
    // Gate by gate: Block ignores a group of which one gate is closed already.
    for (unsigned bit = 1; bit; bit <<= 1)
        if (const auto gate = app::EMechanic(bit); Has(gates.Closed, gate)) _blockMechanicsService.Block(gate);
    if (!gates.Recipes.empty()) _blockRecipesService.Unblock(gates.Recipes);
}

}  // namespace chains
