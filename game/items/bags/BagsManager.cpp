/*
 * Gives each bag a storage under a uid made of the item's uid and a number kept in the cell.
 * Select remembers the item and that number, and the calls for the current bag find its storage,
 * row and rarity from them. Transfers are filtered by the row of the current bag, so Select must
 * come before them.
 */
#include "game/items/bags/BagsManager.h"

#include "engine/container/Service.h"
#include "game/items/bags/Bags.h"
#include "game/items/storage/ContainersFactory.h"

namespace items {

IStorage* BagsManager::GetBagStorage(Cell& bag) {
    const Bag* row = bag.Thing && bag.Thing->Kind == ThingClass::Bag ? _bags.Find(bag.Thing->Uid.Uid) : nullptr;
    if (!row) return nullptr;
    auto uid = [&](int id) { return ContainersFactory::BagUid(bag.Thing->Uid, id); };
    // Zero means that the bag has no number yet. The search takes the first free one: if 1 and 2
    // are saved for this item, the bag gets 3 and keeps it in its cell.
    if (!bag.BagUnique) {
        bag.BagUnique = 1;
        while (_containersFactory.GetSavedContainer(uid(bag.BagUnique))) ++bag.BagUnique;
    }
    return &_containersFactory.Container(uid(bag.BagUnique), row->Slots);
}
void BagsManager::Remove(Cell& bag) {
    // The storage has to go first, because it is found through the cell that Reset clears.
    if (const IStorage* storage = _containersFactory.GetBag(bag))
        _containersFactory.RemoveContainer(std::string(storage->Uid()));
    bag.Reset();
}

void BagsManager::Select(Cell& bag) {
    // Keeps the item and the number rather than the cell, so the selection doesn't depend on where
    // the bag lies.
    if (GetBagStorage(bag)) _current = {bag.Thing, bag.BagUnique};
}
IStorage* BagsManager::GetCurrentStorage() const {
    return _current.Bag
               ? _containersFactory.GetSavedContainer(ContainersFactory::BagUid(_current.Bag->Uid, _current.Id))
               : nullptr;
}
const Bag* BagsManager::GetCurrentData() const { return _current.Bag ? _bags.Find(_current.Bag->Uid.Uid) : nullptr; }
int BagsManager::GetCurrentRarity() const {
    const Bag* bag = GetCurrentData();
    return bag ? bag->Rarity() : 0;
}

bool BagsManager::TransferBetweenContainers(IStorage& from, IStorage& to) {
    const Bag* bag = GetCurrentData();
    // The filter works in both directions, for taking out as well as putting in. With no bag
    // selected nothing moves and the result is false.
    return bag && _containersFactory.Cell(to).TakeAllFrom(from, [&](const Item& item) { return bag->Takes(item); });
}

}  // namespace items

SERVICE(items::BagsManager)
