#pragma once
#include "engine/container/Container.h"

namespace app {
struct AddItemGroup;
}
namespace engine {
class Random;
}
namespace items {
class PlayerBackpacksManager;
}
namespace loot {
class DropContainersData;
}

namespace enemies {

struct IndependentEnemyDyed;

// Nobody can loot what falls from the sky: whoever dies in the encounter leaves his things to the player, when he has too
// few of them.
class AirshipEncounterResourceSystem final : public engine::Implements<> {
public:
    AirshipEncounterResourceSystem(IndependentEnemyDyed& dyed, loot::DropContainersData& containers,
                                   items::PlayerBackpacksManager& backpacks, app::AddItemGroup& addItemGroup,
                                   engine::Random& random);
};

}  // namespace enemies
