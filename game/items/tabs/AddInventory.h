#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"

#include <vector>

namespace app {
struct ExtraSettings;
}

namespace items {

class ContainersFactory;
struct IStorage;

// Pages of cells beside the pockets, which open one after the other. Nobody sells them yet.
class AddInventory final : public engine::Implements<> {
public:
    using Record = app::SavedRecord<int, "add.inventory.level">;
    AddInventory(ContainersFactory& factory, app::ExtraSettings& settings, Record level)
        : _factory(factory), _settings(settings), _level(std::move(level)) {}

    int CurrentLevel() const { return *_level; }  // pages that are open
    std::vector<IStorage*> GetEnabledStorages() const;
    void AddInventoryLevel();

private:
    ContainersFactory& _factory;
    app::ExtraSettings& _settings;
    const Record _level;
};

}  // namespace items
