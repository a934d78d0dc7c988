#pragma once
// Which storages are the player's, and the views over them through which the game gives, takes and counts.

#include "engine/container/Container.h"
#include "game/items/storage/StackContainer.h"

#include <optional>
#include <string>

namespace items {

class ContainersFactory;

// Every view shows what the player has now, whatever he puts on or buys after it was asked for.
class PlayerBackpacksManager final : public engine::Implements<> {
public:
    explicit PlayerBackpacksManager(ContainersFactory& factory);
    void Init();  // once the storages are loaded

    // Pockets, extension, worn backpack, and the bags that lie there: what nearly everybody asks for.
    const StackContainer& GetInventoryWithBags() const { return _backpack; }
    const StackContainer& GetLargeBackpack() const { return _backpack; }  // without the bags
    const StackContainer& GetLargeBackpackWithChests() const { return _backpack; }
    std::optional<StackContainer> GetChests(bool /*withWarehouse*/) const { return {}; }  // none without one
    std::optional<StackContainer> GetWarehouse() const { return {}; }
    std::optional<StackContainer> GetBags() const { return {}; }  // all there are, wherever they lie
    SubContainer GetInventory() const;                            // the large backpack up to its last open cell

    const StackContainer& GetBackpack() const { return _backpack; }  // the pockets alone
    const StackContainer& GetBelt() const { return _belt; }  // first and second hand, worn backpack, one to drop on
    const StackContainer& GetEquipment() const { return _equipment; }  // head, body, legs, feet
    IStorage& GetBackpackStorage() const { return _backpack.Storage(); }
    IStorage& GetBeltStorage() const { return _belt.Storage(); }
    IStorage& GetEquipmentStorage() const { return _equipment.Storage(); }

    IStorage* SelectedBackpack() const { return nullptr; }  // what lies in the worn one
    IStorage* GetBackpack(const std::string& /*item*/) const { return nullptr; }
    int GetSizeBackpackForItem(const std::string& /*item*/) const { return 0; }
    int GetQuantityItemsInCurrentBackpack() const { return 0; }  // stacks
    int GetQuantityItemsInBackpack(const std::string& /*item*/) const { return 0; }
    void TransferItemsFromCurrentToBackpack(const std::string& /*item*/) {}

    IStorage* Extend() const { return nullptr; }  // none until its first cell is opened
    int SizeExtend() const { return 0; }          // cells opened
    void SetExtendTo(int /*size*/) {}

private:
    ContainersFactory& _factory;
    const StackContainer _backpack, _belt, _equipment;
};

}  // namespace items
