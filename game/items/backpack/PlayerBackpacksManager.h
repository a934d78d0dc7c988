#pragma once
// Which storages are the player's, and the views over them through which the game gives, takes and counts.

#include "engine/container/Container.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/storage/SuperStorage.h"

#include <optional>
#include <string>
#include <vector>

namespace app {
struct Snapshot;
}
namespace framework {
struct IDataService;
}

namespace items {

class ChestsBackpack;
class ContainersFactory;
class ExtendableBackpackSettings;
struct Ingredient;

// Ask for a view whenever you need one. One that is kept shows the same cells, and follows what the player puts on or
// buys as soon as anybody asks again.
class PlayerBackpacksManager final : public engine::Implements<> {
public:
    PlayerBackpacksManager(ContainersFactory& factory, ExtendableBackpackSettings& settings, ChestsBackpack& chests,
                           framework::IDataService& dataService, app::Snapshot& snapshot);
    void Init();  // once the storages are loaded

    // Pockets, extension, worn backpack, and the bags that lie there: what nearly everybody asks for.
    const StackContainer& GetInventoryWithBags() const;
    // That, and his belt, with the tool in his hand: what a station may take, not give.
    const StackContainer& GetForWork() const;
    const StackContainer& GetInventoryWithChests() const;               // with the bags, too, and the yard's store
    const StackContainer& GetLargeBackpack() const;                     // without the bags
    std::optional<StackContainer> GetChests(bool withWarehouse) const;  // none without one
    std::optional<StackContainer> GetWarehouse() const;
    bool HasMoreInChests(const std::vector<Ingredient>& needs) const;  // of what he carries too little of
    const char* LackText(const std::vector<Ingredient>& needs) const;  // a button's, while something is missing
    std::optional<StackContainer> GetBags() const;                     // all there are, wherever they lie
    SubContainer GetInventory() const;                                 // the large backpack up to its last open cell

    const StackContainer& GetBackpack() const { return _backpack; }  // the pockets alone
    const StackContainer& GetBelt() const { return _belt; }          // hand, quick slot, worn backpack, one to drop on
    const StackContainer& GetEquipment() const { return _equipment; }  // head, body, legs, feet
    IStorage& GetBackpackStorage() const { return _backpack.Storage(); }
    IStorage& GetBeltStorage() const { return _belt.Storage(); }
    IStorage& GetEquipmentStorage() const { return _equipment.Storage(); }
    Cell& WornBackpack() const { return GetBeltStorage().At(2); }

    // A backpack opens a storage of its kind, which keeps its things while it isn't worn.
    IStorage* SelectedBackpack() const;                    // what lies in the worn one
    IStorage* GetBackpack(const std::string& item) const;  // none for what is no backpack
    int GetSizeBackpackForItem(const std::string& item) const;
    int GetQuantityItemsInCurrentBackpack() const { return GetQuantity(SelectedBackpack()); }  // stacks
    int GetQuantityItemsInBackpack(const std::string& item) const { return GetQuantity(GetBackpack(item)); }
    void TransferItemsFromCurrentToBackpack(const std::string& item);  // what finds no room stays
    static int GetQuantity(IStorage* storage);

    IStorage* Extend() const;                       // none until its first cell is opened
    int SizeExtend() const { return _sizeExtend; }  // cells opened
    void SetExtendTo(int size);

private:
    struct Joined {  // several storages as one
        Joined(const char* uid, const Items& items) : storage(uid), view(storage, items) {}
        const StackContainer& Show(const std::vector<IStorage*>& containers);
        SuperStorage storage;
        StackContainer view;
    };
    std::vector<IStorage*> Carried() const;
    std::vector<IStorage*> CarriedWithBags() const;
    std::optional<StackContainer> All(const char* uid, const std::vector<IStorage*>& containers) const;
    void OnSnapshot();

    ContainersFactory& _factory;
    ExtendableBackpackSettings& _settings;
    ChestsBackpack& _chests;
    framework::IDataService& _dataService;
    const StackContainer _backpack, _belt, _equipment;
    mutable Joined _large, _withBags, _forWork, _withChests;
    int _sizeExtend = 0;
};

}  // namespace items
