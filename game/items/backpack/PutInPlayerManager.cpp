/*
 * Moves the picked item to the cell where it is worn, through the same OnDrag that a drag between
 * cells uses. The signal enters at PutInPlayer, which registers the belt and equipment storages
 * with the selection manager just for the length of the move. DistributionItemsInRightPlaces
 * chooses the cell by the kind of item and leaves that registration to its caller.
 */
#include "game/items/backpack/PutInPlayerManager.h"

#include "engine/container/Service.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/wearing/EquipmentSlots.h"

namespace items {

PutInPlayerManager::PutInPlayerManager(SelectionManager& selectionManager, PlayerBackpacksManager& playerBackpacks,
                                       app::PutInPlayer& putInPlayer)
    : _selectionManager(selectionManager), _playerBackpacks(playerBackpacks) {
    putInPlayer.Listen(this, &PutInPlayerManager::PutInPlayer);
}

void PutInPlayerManager::PutInPlayer() {
    SelectionManager::Storages hidden;  // the character sheet isn't open
    // Only storages that aren't registered yet are noted, so unregistering them afterwards leaves
    // those of an open sheet alone.
    for (IStorage* each : {&_playerBackpacks.GetBeltStorage(), &_playerBackpacks.GetEquipmentStorage()})
        if (!_selectionManager.IsRegistered(each->Uid())) hidden.push_back(each);
    _selectionManager.Register(hidden);
    DistributionItemsInRightPlaces();
    _selectionManager.Unregister(hidden);
}
bool PutInPlayerManager::DistributionItemsInRightPlaces() {
    const Cell* picked = _selectionManager.Selected();
    if (!picked || !picked->Thing) return false;
    _onDistributionSuccess.Fire();

    const Item& item = *picked->Thing;
    IStorage& belt = _playerBackpacks.GetBeltStorage();
    // Cell 1 is chosen only while 0 is taken and 1 is free. With both free, or both taken, the
    // item goes to 0.
    if (EquipmentSlots::IsItemForBelt(item))
        return _selectionManager.OnDrag(belt.At(0).Thing && !belt.At(1).Thing ? 1 : 0, belt);
    if (const int cloth = EquipmentSlots::ClothIndex(item); cloth >= 0)
        return _selectionManager.OnDrag(cloth, _playerBackpacks.GetEquipmentStorage());
    // The last cell takes nothing, and says so.
    return _selectionManager.OnDrag(item.Kind == ThingClass::Backpack ? 2 : 3, belt);
}

}  // namespace items

SERVICE(items::PutInPlayerManager)
