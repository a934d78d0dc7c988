#pragma once
#include "engine/container/Container.h"

#include <vector>

namespace app {
struct AddItemGroup;
}
namespace engine {
class Random;
}
namespace items {
class InventoryObserver;
class PlayerBackpacksManager;
struct AddItemData;
struct Cell;
struct ItemForAdd;
}  // namespace items
namespace loot {
class DropContainersData;
}
namespace ui {
class WindowsOpenSequencer;
}

namespace enemies {

struct IndependentEnemyDyed;

struct AirshipEncounterResourceSystemNeeds {
    using FromContainer = void;
    loot::DropContainersData& _containers;
    items::PlayerBackpacksManager& _backpacks;
    items::InventoryObserver& _inventory;
    app::AddItemGroup& _addItemGroup;
    ui::WindowsOpenSequencer& _sequencer;
    engine::Random& _random;
};

// Nobody can loot what falls from the sky: whoever dies in the encounter leaves his things to the player, when he has too
// few of them.
class AirshipEncounterResourceSystem final : public engine::Implements<>, AirshipEncounterResourceSystemNeeds {
public:
    AirshipEncounterResourceSystem(AirshipEncounterResourceSystemNeeds needs, IndependentEnemyDyed& dyed);
    void Give(items::AddItemData& given);  // what finds no room goes to the mail: he hears of that after the fight

private:
    items::Cell* InTheWayOf(const items::ItemForAdd& thing, const std::vector<items::ItemForAdd>& needed) const;
    bool _isUntold = false;
};

}  // namespace enemies
