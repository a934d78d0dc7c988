#pragma once
// Gives every storage of the game by its uid: one uid is always one storage. Views over storages are made anew for each
// who asks; they all see the same cells.

#include "engine/container/Container.h"
#include "engine/core/OrderedMap.h"
#include "game/items/IStorage.h"

#include <memory>
#include <string>
#include <vector>

namespace app {
struct PlayerJson;
}

namespace items {

// By kind of item.
class StackContainer final : public engine::Trackable {
public:
    explicit StackContainer(std::vector<IStorage*> storages) : _storages(std::move(storages)) {}
    const std::vector<IStorage*>& Storages() const { return _storages; }

private:
    std::vector<IStorage*> _storages;
};

// By cell.
class CellContainer final : public engine::Trackable {
public:
    explicit CellContainer(std::vector<IStorage*> storages) : _storages(std::move(storages)) {}
    const std::vector<IStorage*>& Storages() const { return _storages; }

private:
    std::vector<IStorage*> _storages;
};

class ContainersFactory final : public engine::Implements<> {
public:
    using Settings = StorageSettings;

    IStorage& Container(const Settings& settings);
    std::shared_ptr<StackContainer> Stack(const Settings& settings);
    std::shared_ptr<StackContainer> SuperStack(const Settings& first, const Settings& second);
    std::shared_ptr<CellContainer> MultyCell(const std::vector<Settings>& settings);

    // The record keeps what it holds.
    void Save(app::PlayerJson&) {}
    void Load(app::PlayerJson&) {}
    void ClearEntries() {}
    void RemoveAllContainers() { _storages.clear(); }

private:
    engine::OrderedMap<std::string, std::shared_ptr<IStorage>> _storages;
};

}  // namespace items
