#pragma once
// What falls from airships: first a rarity is drawn, which is how the box looks, then a container of it, which is what
// it holds.

#include "game/loot/airdrops/AirdropSettings.h"

#include <optional>
#include <string>
#include <vector>

namespace items {
class Items;
struct ItemForAdd;
}  // namespace items

namespace loot {

ENUM(EAirdropContainerRarity, Common, Uncommon, Rare)

struct AirdropContainerRaritySettings {
    EAirdropContainerRarity Rarity = EAirdropContainerRarity::Common;
    std::string Prefab;  // the box, in templates/Enemy
    float Weight = 1;
    float StackModifier = 0.2f;                                // how much of a stack each draw gives
    float RareStackModifier = 0, RareStackModifierChance = 0;  // now and then another share of it
    FIELDS(Rarity, Prefab, Weight, StackModifier, RareStackModifier, RareStackModifierChance)
};

struct AirdropItemEntry {
    std::string Name;
    float Weight = 1;
    FIELDS(Name, Weight)
};
struct AirdropContainer {
    std::string Uid;
    EAirdropContainerRarity Rarity = EAirdropContainerRarity::Common;
    float SpeedModifier = 1;  // of its fall
    float Weight = 1;
    IntervalInt DistinctItems{1, 1};  // how often an item is drawn for it
    std::vector<AirdropItemEntry> Items;
    FIELDS(Uid, Rarity, SpeedModifier, Weight, DistinctItems, Items)
};

// A box that was drawn.
struct BoxData {
    std::string Uid;  // its container
    EAirdropContainerRarity Rarity = EAirdropContainerRarity::Common;
    std::string Prefab;
    float SpeedModifier = 1;
};

struct AirdropContainerSet {
    std::vector<AirdropContainerRaritySettings> Rarities;
    std::vector<AirdropContainer> Containers;
    FIELDS(Rarities, Containers)
};

class AirdropContainers final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_active, _passive)
    void Select(bool active) { _isActive = active; }

    std::vector<BoxData> GetRandomBox(int amount, engine::Random& random) const;  // none without any container
    std::vector<items::ItemForAdd> GetRandomDrops(const std::string& container, const items::Items& items,
                                                  engine::Random& random) const;
    const AirdropContainerSet& Set() const { return _isActive ? _active : _passive; }

private:
    AirdropContainerSet _active, _passive;
    bool _isActive = true;
};

}  // namespace loot
