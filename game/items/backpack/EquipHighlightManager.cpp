#include "game/items/backpack/EquipHighlightManager.h"

#include "engine/container/Service.h"
#include "game/items/backpack/InventoryInfoManagerNEW.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/wearing/EquipmentSlots.h"

namespace items {

void EquipHighlightManager::Initialize() {
    _selectionManager.OnSelect().Listen(this, [this](Cell* cell) { HighlightFor(cell); });
    _selectionManager.OnDeselect().Listen(this, [this] { HighlightFor(nullptr); });
}
void EquipHighlightManager::HighlightFor(const Cell* cell) {
    const Item* thing = cell ? cell->Thing : nullptr;
    auto light = [&](IStorage& storage, auto highlight) {
        for (int i = 0; i < storage.Length(); ++i)
            (_inventoryManager.*highlight)(
                i, thing && (&storage.At(i) == cell || _equipmentSlots.Accepts(storage, i, *thing)));
    };
    light(_playerBackpacks.GetEquipmentStorage(), &InventoryInfoManagerNEW::HighlightOnEquipment);
    light(_playerBackpacks.GetBeltStorage(), &InventoryInfoManagerNEW::HighlightOnBelt);
}

}  // namespace items

SERVICE(items::EquipHighlightManager)
