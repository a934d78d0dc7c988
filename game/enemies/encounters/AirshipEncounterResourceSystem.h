#pragma once
#include "engine/container/Container.h"

namespace app {
struct AddItemGroup;
}
namespace engine {
class Random;
}
namespace items {
class MakingRoom;
class PlayerBackpacksManager;
}  // namespace items
namespace loot {
class DropContainersData;
}

namespace enemies {

struct IndependentEnemyDyed;

struct AirshipEncounterResourceSystemNeeds {
    using FromContainer = void;
    loot::DropContainersData& _containers;
    items::PlayerBackpacksManager& _backpacks;
    items::MakingRoom& _makingRoom;
    app::AddItemGroup& _addItemGroup;
    engine::Random& _random;
};

// Nobody can loot what falls from the sky: whoever dies in the encounter leaves his things to the player, when he has too
// few of them.
class AirshipEncounterResourceSystem final : public engine::Implements<>, AirshipEncounterResourceSystemNeeds {
public:
    AirshipEncounterResourceSystem(AirshipEncounterResourceSystemNeeds needs, IndependentEnemyDyed& dyed);
};

}  // namespace enemies
