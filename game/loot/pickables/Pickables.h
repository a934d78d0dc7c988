#pragma once
// What could drift past the raft: which things come how often, and what they yield.

#include "game/loot/tables/DropContainersData.h"

namespace engine {
class Random;
}

namespace loot {

struct Pickable {
    std::string Uid, Icon;
    bool Special = false;
    std::vector<ItemEntry> Items;  // all of them
    FIELDS(Uid, Icon, Special, Items)
};
class Pickables final : public engine::Trackable {
public:
    FIELDS(_pickables)
    const Pickable* Get(const std::string& uid) const;

private:
    std::vector<Pickable> _pickables;
};

struct PickableRandom {
    std::string Id;  // of a Pickable, and of its template
    bool IsSpecial = false;
    float ChanceToSpawn = 1;  // a weight
    bool IsAvailable = true;
    FIELDS(Id, IsSpecial, ChanceToSpawn, IsAvailable)
};
class ItemGenerator final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_generators)
    void Clear() override { _generators.clear(); }
    const PickableRandom* Get(engine::Random& random) const;  // none when none may come

private:
    std::vector<PickableRandom> _generators;
};

}  // namespace loot
