#pragma once
// An older layout of belt and backpack: what no longer fits is taken out, and given back once.

#include "engine/core/Global.h"
#include "game/items/giving/ItemsForAdd.h"

#include <vector>

namespace app {
struct AddItemGroup;
}

namespace items {

class ContainersFactory;
class Items;

// Gives back what the change below took out.
class AddItemAfterSetNewInterface final {
public:
    explicit AddItemAfterSetNewInterface(app::AddItemGroup& addItemGroup) : _addItemGroup(addItemGroup) {}
    void Initialize();

    using Taken = engine::Global<std::vector<ItemForAdd>>;
    static inline Taken FromBelt{std::vector<ItemForAdd>()}, FromBackpack{std::vector<ItemForAdd>()};

private:
    app::AddItemGroup& _addItemGroup;
};

class InventoryLayoutChanger final {
public:
    InventoryLayoutChanger(ContainersFactory& storages, Items& items) : _storages(storages), _items(items) {}
    void ChangeBelt();          // two hands, and a backpack
    void ChangeBackpack();      // ten pockets; who had more gets a backpack for the rest
    void ChangeBulletOnAmmo();  // one kind of ammunition for all guns

private:
    ContainersFactory& _storages;
    Items& _items;
};

}  // namespace items
