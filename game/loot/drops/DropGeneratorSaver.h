#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"
#include "game/items/giving/ItemsForAdd.h"

#include <string>
#include <vector>

namespace engine {
class SceneObject;
}

namespace loot {

class Container;
class MapLocationTimeRespawnSaver;

struct DropGeneratorContainerSaveValue {
    std::string Unique;  // its spot
    std::string Uid;     // its row
    std::vector<items::ItemForAdd> Items;
    bool IsAlreadyOpen = false, CloseDropAlreadyOpen = false;
    int VideoRequired = 0;
    FIELDS(Unique, Uid, Items, IsAlreadyOpen, CloseDropAlreadyOpen, VideoRequired)
    bool operator==(const DropGeneratorContainerSaveValue&) const = default;
};
struct DropGeneratorSaveValue {
    std::string Unique;  // the place
    std::vector<DropGeneratorContainerSaveValue> Containers;
    FIELDS(Unique, Containers)
    bool operator==(const DropGeneratorSaveValue&) const = default;
};

// What the containers of each place hold, until it fills up again.
class DropGeneratorSaver final : public engine::Implements<> {
public:
    using Record = app::SavedRecord<std::vector<DropGeneratorSaveValue>, "drop.generator.saver">;

    DropGeneratorSaver(Record list, MapLocationTimeRespawnSaver& respawn);
    const DropGeneratorContainerSaveValue* GetContainer(const std::string& location,
                                                        const engine::SceneObject& spot) const;
    void Refresh(const std::string& location, const engine::SceneObject& spot, const Container& container);
    void ActivateRespawn(const std::string& location);

    // What names a spot in all saves: where it lies below the top object of its scene, in centimetres. That object may
    // move.
    static std::string GetComponentUnique(const engine::SceneObject& spot);

private:
    Record _list;
    MapLocationTimeRespawnSaver& _respawn;
};

}  // namespace loot
