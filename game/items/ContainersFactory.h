#pragma once
// Gives every storage of the game by its uid: one uid is always one storage. Views over storages are made anew for each
// who asks; they all see the same cells.

#include "engine/container/Container.h"
#include "engine/core/OrderedMap.h"
#include "game/app/save/PlayerJson.h"
#include "game/items/IStorage.h"

#include <memory>
#include <string>
#include <vector>

namespace items {

class Items;

// Several storages as one row.
class AbstractContainer : public engine::Trackable {
public:
    explicit AbstractContainer(std::vector<IStorage*> storages, Items& database)
        : _storages(std::move(storages)), _database(database) {}
    const std::vector<IStorage*>& Storages() const { return _storages; }
    std::vector<Cell*> Cells() const;
    int Empty() const;  // the first free cell; -1 without one
    void Clear() const;

protected:
    const std::vector<IStorage*> _storages;
    Items& _database;
};

// By kind of item.
class StackContainer final : public AbstractContainer {
public:
    using AbstractContainer::AbstractContainer;
    int Count(const std::string& uid) const;
};

// By cell.
class CellContainer final : public AbstractContainer {
public:
    using AbstractContainer::AbstractContainer;
    // False where that many don't fit, or something else lies.
    bool Put(int index, const std::string& thing, int count, int durability = 0, int rare = 0);
};

class ContainersFactory final : public engine::Implements<> {
public:
    using Settings = StorageSettings;

    explicit ContainersFactory(Items& database) : _database(database) {}

    IStorage& Container(const Settings& settings);
    IStorage& Container(const std::string& uid, int length, int unblocked = 0) {
        return Container({.Uid = uid, .Size = length, .UnblockedCells = unblocked});
    }
    IStorage* GetSavedContainer(const std::string& uid);
    std::vector<IStorage*> GetAllSavedContainers() { return GetSavedContainers(""); }
    std::vector<IStorage*> GetSavedContainers(const std::string& part);  // those whose uid holds the text

    std::shared_ptr<StackContainer> Stack(const Settings& settings);
    std::shared_ptr<StackContainer> SuperStack(const Settings& first, const Settings& second);
    std::shared_ptr<CellContainer> Cell(const Settings& settings) { return MultyCell({settings}); }
    std::shared_ptr<CellContainer> MultyCell(const std::vector<Settings>& settings);

    // Named values. Who gets one keeps it, and changes it in place.
    app::LongEntry& Entry(const std::string& uid, const app::LongEntry& entry) {
        return _entries.emplace(uid, entry).first->second;
    }
    app::StringEntry& StringEntry(const std::string& uid, const app::StringEntry& entry) {
        return _stringEntries.emplace(uid, entry).first->second;
    }
    void ClearEntries() { _entries.clear(), _stringEntries.clear(); }

    void Save(app::PlayerJson& player);
    void Load(const app::PlayerJson& player);
    bool RemoveContainer(const std::string& uid);
    void RemoveAllContainers();

private:
    Items& _database;
    engine::OrderedMap<std::string, std::unique_ptr<IStorage>> _storages;
    std::vector<std::unique_ptr<IStorage>> _removed;  // views still hold them; they come back when asked for again
    engine::OrderedMap<std::string, app::LongEntry> _entries;
    engine::OrderedMap<std::string, app::StringEntry> _stringEntries;
};

}  // namespace items
