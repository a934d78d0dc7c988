/*
 * Draws boxes for the ships and, once a box is broken, the items in it. Both draws use the set
 * chosen by Select, and the container's uid is the link between them. Entries that could not be
 * used are taken out before a draw, so the code after it needs no checks.
 */
#include "game/loot/airdrops/AirdropContainers.h"

#include "engine/core/Find.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/items/table/Items.h"
#include "game/world/objects/RandomUtils.h"

#include <algorithm>

namespace loot {

using world::GetRandom;

std::vector<BoxData> AirdropContainers::GetRandomBox(int amount, engine::Random& random) const {
    const auto of = [this](EAirdropContainerRarity rarity) {
        std::vector<AirdropContainer> all = Set().Containers;
        std::erase_if(all, [rarity](const AirdropContainer& each) { return each.Rarity != rarity; });
        return all;
    };
    std::vector<AirdropContainerRaritySettings> rarities = Set().Rarities;
    // A rarity without containers would leave the second draw with nothing to pick from.
    std::erase_if(rarities, [&](const auto& each) { return of(each.Rarity).empty(); });
    std::vector<BoxData> boxes;
    while (!rarities.empty() && amount-- > 0) {
        const auto& rarity = GetRandom(random, rarities, &AirdropContainerRaritySettings::Weight);
        const auto containers = of(rarity.Rarity);
        const AirdropContainer& container = GetRandom(random, containers, &AirdropContainer::Weight);
        boxes.push_back({container.Uid, rarity.Rarity, rarity.Prefab, container.SpeedModifier});
    }
    return boxes;
}

std::vector<items::ItemForAdd> AirdropContainers::GetRandomDrops(const std::string& uid, const items::Items& items,
                                                                 engine::Random& random) const {
    const AirdropContainer* container = engine::FindBy(Set().Containers, &AirdropContainer::Uid, uid);
    const auto* rarity =
        container ? engine::FindBy(Set().Rarities, &AirdropContainerRaritySettings::Rarity, container->Rarity)
                  : nullptr;
    // Reached when the uid is not in the selected set, or its rarity has no settings there.
    if (!rarity) return {};
    std::vector<AirdropItemEntry> entries = container->Items;
    // Get is dereferenced below, so names missing from the item table have to go first.
    std::erase_if(entries, [&](const AirdropItemEntry& each) { return !items.Contains(each.Name); });
    std::vector<items::ItemForAdd> drops;
    // Entries stay in the list after a draw, so one item may come up twice.
    for (int left = entries.empty() ? 0 : container->DistinctItems.GetRandom(random); left > 0; --left) {
        const items::Item& item = *items.Get(GetRandom(random, entries, &AirdropItemEntry::Weight).Name);
        const bool lucky = rarity->RareStackModifier != 0 && random.Chance(rarity->RareStackModifierChance);
        const float share = lucky ? rarity->RareStackModifier : rarity->StackModifier;
        // A stack of 20 at a share of 0.2 gives 4; a stack of 3 gives 0.6, cut to 0 and raised to
        // 1.
        drops.push_back(
            items::ItemForAdd::Of(item, std::max(1, static_cast<int>(share * static_cast<float>(item.StackSize)))));
    }
    return drops;
}

}  // namespace loot

TABLE(loot::AirdropContainers, "AirdropContainers")
