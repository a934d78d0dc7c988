#pragma once
#include "engine/container/Container.h"

namespace items {

class EquipmentSlots;
class InventoryInfoManagerNEW;
class PlayerBackpacksManager;
class SelectionManager;
struct Cell;

// Shows where the picked thing can be worn.
class EquipHighlightManager final : public engine::Implements<engine::IInitializable> {
public:
    EquipHighlightManager(SelectionManager& selectionManager, EquipmentSlots& equipmentSlots,
                          PlayerBackpacksManager& playerBackpacks, InventoryInfoManagerNEW& inventoryManager)
        : _selectionManager(selectionManager),
          _equipmentSlots(equipmentSlots),
          _playerBackpacks(playerBackpacks),
          _inventoryManager(inventoryManager) {}
    void Initialize() override;

private:
    void HighlightFor(const Cell* cell);  // none: nothing is lit
    SelectionManager& _selectionManager;
    EquipmentSlots& _equipmentSlots;
    PlayerBackpacksManager& _playerBackpacks;
    InventoryInfoManagerNEW& _inventoryManager;
};

}  // namespace items
