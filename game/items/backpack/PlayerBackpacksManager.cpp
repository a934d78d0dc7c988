#include "game/items/backpack/PlayerBackpacksManager.h"

#include "engine/container/Service.h"
#include "game/items/storage/ContainersFactory.h"

namespace items {

static const StorageSettings pockets{.Uid = "Backpack", .Size = 10, .Resizable = true}, belt{.Uid = "Belt", .Size = 4},
    equipment{.Uid = "Equipment", .Size = 4};

PlayerBackpacksManager::PlayerBackpacksManager(ContainersFactory& factory)
    : _factory(factory),
      _backpack(factory.Stack(pockets)),
      _belt(factory.Stack(belt)),
      _equipment(factory.Stack(equipment)) {}

void PlayerBackpacksManager::Init() {
    for (const StorageSettings& each : {pockets, belt, equipment}) _factory.Container(each);
}
SubContainer PlayerBackpacksManager::GetInventory() const {
    return {_backpack.Storage(), _backpack.Database(), 0, _backpack.Storage().Length()};
}

}  // namespace items

STAND_IN(items::PlayerBackpacksManager)
