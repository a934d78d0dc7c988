#pragma once
#include "engine/container/Requests.h"

#include <string>

namespace items {
class DragInventoryManagerExtendable;
}

namespace loot {
class LongUnlockManager;
}

namespace stations {

class FuelSettings;

// While a panel that takes only certain things stands beside the backpack, the others can't be dragged.
class AvailableInventory final : public engine::Implements<> {
public:
    AvailableInventory(engine::Lazy<items::DragInventoryManagerExtendable> inventory, FuelSettings& settings,
                       engine::Lazy<loot::LongUnlockManager> longUnlock)
        : _inventory(std::move(inventory)), _settings(settings), _longUnlock(std::move(longUnlock)) {}
    void SetAvailable(const std::string& panel);
    void Reset();

private:
    engine::Lazy<items::DragInventoryManagerExtendable> _inventory;
    FuelSettings& _settings;
    engine::Lazy<loot::LongUnlockManager> _longUnlock;
};

}  // namespace stations
