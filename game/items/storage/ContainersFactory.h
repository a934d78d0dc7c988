#pragma once
// Gives every storage of the game by its uid: one uid is always one storage. Views over storages are made anew for each
// who asks; they all see the same cells.

#include "engine/container/Container.h"
#include "engine/core/OrderedMap.h"
#include "game/app/save/PlayerJson.h"
#include "game/items/storage/CellContainer.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/storage/Storage.h"

#include <memory>
#include <string>
#include <vector>

namespace items {

class Bags;
class Items;

class ContainersFactory final : public engine::Implements<> {
public:
    using Settings = StorageSettings;

    ContainersFactory(Items& database, Bags& bags) : _database(database), _bags(bags) {}

    IStorage& Container(const Settings& settings);  // an existing one as it is
    IStorage& Container(const std::string& uid, int length, int unblocked = 0) {
        return Container({.Uid = uid, .Size = length, .UnblockedCells = unblocked});
    }
    IStorage* GetSavedContainer(const std::string& uid);
    std::vector<IStorage*> GetAllSavedContainers() { return GetSavedContainers(""); }
    std::vector<IStorage*> GetSavedContainers(const std::string& part);  // those whose uid holds the text
    IStorage* GetBag(const Cell& bag);                                   // what lies in it
    static std::string BagUid(const ThingType& bag, int unique) { return bag.Uid + "[" + std::to_string(unique) + "]"; }
    void ResizeStorage(const std::string& uid, int size);
    void ResizeBackpack(int size) { ResizeStorage("Backpack", size); }

    // Views by kind of item.
    StackContainer Stack(const Settings& settings) { return Stack(Container(settings)); }
    StackContainer Stack(IStorage& storage) { return {storage, _database}; }
    // Over several storages as one row. The uid is that of the row: nothing is saved under it.
    StackContainer SuperStack(const std::string& uid, const std::vector<IStorage*>& storages);

    // Views by cell.
    CellContainer Cell(const Settings& settings) { return Cell(Container(settings)); }
    CellContainer Cell(IStorage& storage) { return {storage, _database}; }
    CellContainer MultyCell(const std::string& uid, const std::vector<IStorage*>& storages);
    LongUnlockContainer LongUnlock(IStorage& storage) { return {storage, _database}; }
    SubContainer Sub(IStorage& storage, int start, int end) { return {storage, _database, start, end}; }

    // Named values. Whoever gets one keeps it, and changes it in place.
    app::LongEntry& Entry(const std::string& uid, const app::LongEntry& entry) {
        return _entries.emplace(uid, entry).first->second;
    }
    app::StringEntry& StringEntry(const std::string& uid, const app::StringEntry& entry) {
        return _stringEntries.emplace(uid, entry).first->second;
    }
    const app::LongEntry* GetSavedEntry(const std::string& uid) const;  // none when nobody ever asked for it
    void RemoveEntry(const std::string& uid) { _entries.erase(uid), _stringEntries.erase(uid); }  // which nobody holds
    void ClearEntries() { _entries.clear(), _stringEntries.clear(); }

    void Save(app::PlayerJson& player);
    void Load(const app::PlayerJson& player);
    bool RemoveContainer(const std::string& uid);  // with those of the bags in it
    void RemoveAllContainers();

private:
    Items& _database;
    Bags& _bags;
    engine::OrderedMap<std::string, std::unique_ptr<Storage>> _storages;
    std::vector<std::unique_ptr<Storage>> _removed;  // views still hold them; they come back when asked for again
    engine::OrderedMap<std::string, app::LongEntry> _entries;
    engine::OrderedMap<std::string, app::StringEntry> _stringEntries;
};

}  // namespace items
