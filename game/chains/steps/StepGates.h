#pragma once
#include "game/app/save/EMechanic.h"

#include <string>
#include <vector>

namespace app {
class BlockMechanicsService;
}
namespace craft {
class BlockRecipesService;
}

namespace chains {

struct IChainStep;

// The mechanics and recipes that steps open or close for good, added up in their order.
struct GatesOfSteps {
    app::EMechanic Opened = app::EMechanic::Nothing, Closed = app::EMechanic::Nothing;
    std::vector<std::string> Recipes;
    void Add(const IChainStep& step);
};

struct StepGates {
    using FromContainer = void;
    app::BlockMechanicsService& _blockMechanicsService;
    craft::BlockRecipesService& _blockRecipesService;
    void Apply(const GatesOfSteps& gates) const;
};

}  // namespace chains
