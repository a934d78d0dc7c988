#pragma once
#include "engine/container/Container.h"

namespace app {
struct AddItemGroup;
}
namespace engine {
class Random;
}
namespace items {
class Items;
}

namespace loot {

struct AirdropBoxDestroyed;
class AirdropContainers;

// Gives the player what was in a box that he broke. What finds no room is lost.
class AirdropContainerService final : public engine::Implements<> {
public:
    AirdropContainerService(AirdropBoxDestroyed& destroyed, AirdropContainers& table, items::Items& items,
                            engine::Random& random, app::AddItemGroup& addItemGroup);
};

}  // namespace loot
