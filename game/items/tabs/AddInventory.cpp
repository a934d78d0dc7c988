#include "game/items/tabs/AddInventory.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/items/storage/ContainersFactory.h"

namespace items {

std::vector<IStorage*> AddInventory::GetEnabledStorages() const {
    std::vector<IStorage*> pages;
    for (int i = 0; i < *_level; ++i)
        pages.push_back(&_factory.Container("AddInventory" + std::to_string(i), _settings.AddInventorySize));
    return pages;
}
void AddInventory::AddInventoryLevel() {
    if (*_level >= _settings.AddInventoryQuantity) return engine::LogError("all pages of the inventory are open");
    ++*_level;
    _level.Save();
}

}  // namespace items

SERVICE(items::AddInventory)
