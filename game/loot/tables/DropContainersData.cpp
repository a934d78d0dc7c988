#include "game/loot/tables/DropContainersData.h"

#include "engine/core/Find.h"
#include "engine/core/Random.h"
#include "game/items/artefacts/ArtefactRaiseData.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/player/skills/SkillEffectType.h"
#include "game/player/skills/SkillEffectsManager.h"

#include <algorithm>
#include <numeric>

namespace loot {
namespace {

using Entries = std::vector<ItemEntry>;
using player::SkillEffectsManager, player::SkillEffectType;

constexpr const char* Nothing = "Nothing";

float Sum(const Entries& entries) {
    return std::accumulate(entries.begin(), entries.end(), 0.f,
                           [](float sum, const ItemEntry& each) { return sum + each.Chance; });
}

// How much a skill raises the share that an entry has of its group.
float MultiplyForSkills(const ItemEntry& entry, float percent) {
    const auto gain = [](SkillEffectType type) {
        return SkillEffectsManager::GetSkillEffectCoefFromDictionary(type) - 1;
    };
    float factor = 1;
    if (entry.Kind == items::ThingClass::Fuel) factor += gain(SkillEffectType::PickFuel);
    if (entry.Group == items::ThingGroup::Food) factor += gain(SkillEffectType::ChanceFood);
    if (percent < 10) factor += gain(SkillEffectType::UniChance);
    return factor;
}

// Skills raise the share of some entries. The others keep their weights, and some part of the whole in any case.
Entries WithSkills(Entries entries) {
    constexpr float most = 0.95f;
    const float total = Sum(entries);
    for (ItemEntry& each : entries) {
        const float share = total > 0 ? each.Chance / total : 0, factor = MultiplyForSkills(each, share * 100);
        if (factor == 1) continue;
        const float raised = std::min(most, share * factor);
        each.Chance = std::max(each.Chance, (total - each.Chance) * raised / (1 - raised));
    }
    return entries;
}

int PositionsOf(const DropByType& group, engine::Random& random) {
    const int drawn = random.IntUpTo(group.MinCommon, group.MaxCommon);
    const bool more =
        drawn < group.MaxCommon && SkillEffectsManager::IsSkillEffectInRandomRange(SkillEffectType::MoreThings, random);
    return drawn + more;
}

// A find holds only one tool, one weapon, one hat and so on.
bool IsSingletonKind(items::ThingClass kind) {
    using enum items::ThingClass;
    constexpr items::ThingClass kinds[] = {Tools, Weapon,           Build,    Hat,           Cape, Pants,
                                           Boots, LongrangedWeapon, Backpack, ThrowingWeapon};
    return std::ranges::find(kinds, kind) != std::end(kinds);
}

// None where the draw falls on "Nothing", or where something lay that is taken.
ItemEntry* Draw(Entries& candidates, float sum, engine::Random& random) {
    float drawn = random.Float(0, sum);
    for (ItemEntry& each : candidates)
        if ((drawn -= each.Chance) < 0) return each.Name == Nothing ? nullptr : &each;
    return nullptr;
}

Entries DrawAll(Entries candidates, int positions, engine::Random& random) {
    Entries found;
    const float sum = Sum(candidates);
    for (int tries = 0; sum > 0 && tries < 100 && static_cast<int>(found.size()) < positions; ++tries) {
        ItemEntry* entry = Draw(candidates, sum, random);
        if (!entry || engine::FindBy(found, &ItemEntry::Name, entry->Name)) continue;
        if (IsSingletonKind(entry->Kind) && engine::FindBy(found, &ItemEntry::Kind, entry->Kind)) continue;
        found.push_back(*entry);
        candidates.erase(candidates.begin() + (entry - candidates.data()));
    }
    return found;
}

items::ItemForAdd PrizeOf(const ItemEntry& entry, engine::Random& random) {
    return {.Uid = entry.Name, .Quantity = entry.Count(random), .Rare = entry.Rare, .Stars = entry.Stars};
}

}  // namespace

int ItemEntry::Count(engine::Random& random) const { return random.IntUpTo(Min, Max); }
int ItemEntry::Durability(engine::Random& random, int whole) const {
    const int drawn = random.IntUpTo(MinDurability, MaxDurability);
    return drawn == 0 || drawn > whole ? whole : drawn;
}

std::vector<ItemEntry> DropContainerModel::Container::GetEntries(int playerLevel,
                                                                 const items::ArtefactRaiseData& rarities,
                                                                 engine::Random& random) const {
    Entries all;
    for (const DropByType& group : DropByTypes) {
        int positions = PositionsOf(group, random);
        if (const int rows = static_cast<int>(group.Items.size()); positions > rows) {
            engine::LogError("[DropContainers] " + std::to_string(positions) + " positions asked of " +
                             std::to_string(rows) + " rows");
            positions = rows;
        }
        Entries candidates = WithSkills(group.Items);
        std::erase_if(candidates, [&](const ItemEntry& each) { return each.MinPlayerLevel > playerLevel; });
        for (ItemEntry& each : DrawAll(std::move(candidates), positions, random)) {
            if (each.Rare < 0) each.Rare = rarities.GetRandomRare(random);
            all.push_back(std::move(each));
        }
    }
    return all;
}

// --- Rows ---

const DropContainerModel& DropContainersData::Get(const std::string& uid) const {
    if (const auto* row = engine::FindBy(_containers, &DropContainerModel::Uid, uid)) return *row;
    engine::LogError("[DropContainers] Can't find container with uid = '" + uid +
                     "'\n and generate default container '" + _containers.at(0).Uid + "'");
    return _containers.front();
}
const DropContainerModel& DropContainersData::Get(const DropContainerComponent& container) const {
    if (const auto* row = engine::FindBy(_containers, &DropContainerModel::Uid, container.Uid)) return *row;
    engine::LogError("[DropContainers] Can't find container with uid = '" + container.Uid + "'");
    return Get("Open");
}
std::vector<ItemEntry> DropContainersData::GetAllEntries(const std::string& uid) const {
    Entries all;
    for (const DropByType& group : Get(uid).Content.DropByTypes)
        all.insert(all.end(), group.Items.begin(), group.Items.end());
    return all;
}

// --- Prizes ---

DropContainersData::ItemWithQuantity DropContainersData::GetRandomPrizeFromContainer(const std::string& uid,
                                                                                     Random& random) const {
    const Entries entries = GetAllEntries(uid);
    int sum = 0;
    for (const ItemEntry& each : entries) sum += static_cast<int>(each.Chance);
    int drawn = random.IntUpTo(0, sum);
    for (const ItemEntry& each : entries)
        if ((drawn -= static_cast<int>(each.Chance)) <= 0) return {each.Name, each.Count(random)};
    return {};
}
std::vector<DropContainersData::ItemWithQuantity> DropContainersData::GetRarePrizesFromContainer(const std::string& uid,
                                                                                                 int requiredPrizes,
                                                                                                 Random& random) const {
    Entries entries = GetAllEntries(uid);
    std::erase_if(entries, [](const ItemEntry& each) { return each.Name == Nothing; });
    std::ranges::stable_sort(entries, {}, &ItemEntry::Chance);
    std::vector<ItemWithQuantity> prizes;
    for (const ItemEntry& each : entries)
        if (static_cast<int>(prizes.size()) < requiredPrizes) prizes.push_back({each.Name, each.Count(random)});
    return prizes;
}
std::vector<items::ItemForAdd> DropContainersData::GetRarePrizesFromContainer(const std::string& uid,
                                                                              int requiredPrizes, int maxChance,
                                                                              bool randomized, Random& random) const {
    Entries all = GetAllEntries(uid), entries;
    std::ranges::stable_sort(all, {}, &ItemEntry::Chance);
    for (ItemEntry& each : all)
        if (!engine::FindBy(entries, &ItemEntry::Name, each.Name)) entries.push_back(std::move(each));
    if (maxChance != -1)
        std::erase_if(entries, [&](const ItemEntry& each) { return each.Chance > static_cast<float>(maxChance); });
    if (entries.empty()) return {};
    while (static_cast<int>(entries.size()) < requiredPrizes) entries.push_back(ItemEntry(random.Pick(entries)));
    if (randomized) random.Shuffle(entries);
    std::vector<items::ItemForAdd> prizes;
    for (int i = 0; i < requiredPrizes; ++i) prizes.push_back(PrizeOf(entries[static_cast<std::size_t>(i)], random));
    return prizes;
}
std::vector<items::ItemForAdd> DropContainersData::GetAllPrizes(const std::string& uid, Random& random) const {
    std::vector<items::ItemForAdd> prizes;
    for (const ItemEntry& each : GetAllEntries(uid))
        prizes.emplace_back(PrizeOf(each, random)).Durability = each.MaxDurability;
    return prizes;
}
std::vector<items::ItemForAdd> DropContainersData::GetPrizes(const std::string& uid, Random& random) const {
    std::vector<items::ItemForAdd> prizes;
    for (const ItemEntry& each : GetAllEntries(uid)) prizes.push_back(PrizeOf(each, random));
    return prizes;
}

}  // namespace loot

TABLE(loot::DropContainersData, "DropContainersData")
