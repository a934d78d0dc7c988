#include "game/shop/modern/BackpackExtender.h"

#include "engine/container/Service.h"
#include "game/items/backpack/ExtendableBackpackSettings.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/storage/Storage.h"

namespace shop {

void BackpackExtender::Extend() {
    if (const int next = _settings.NextSize("Backpack", _backpacks.GetBackpackStorage().Length()))
        _containersFactory.ResizeBackpack(next);
}

}  // namespace shop

SERVICE(shop::BackpackExtender)
