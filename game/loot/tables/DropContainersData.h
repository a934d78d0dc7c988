#pragma once
// What containers hold: rows of groups, of which some positions are drawn by weight.

#include "game/framework/tables/Table.h"
#include "game/items/table/Item.h"

#include <string>
#include <vector>

namespace engine {
class Random;
}
namespace items {
class ArtefactRaiseData;
struct ItemForAdd;
}  // namespace items

namespace loot {

class DropContainerComponent;

ENUM(TypeDropContainers, Standart, Close, ArmyBox, Main, Enemy, LootBox, Location)
ENUM(DropType, Common, Rare, Unique, Cards, Extra)

struct ItemEntry {
    std::string Name;  // the item; "Nothing" stands for none
    int Rare = 0;      // below 0: drawn
    int Stars = 0;
    float Chance = 1;  // its weight in the group
    int Min = 0, Max = 0;
    bool IsSpecial = false;
    items::ThingClass Kind = items::ThingClass::Trash;
    items::ThingGroup Group = items::ThingGroup::Ordinary;
    int MinPlayerLevel = 0;
    int MinDurability = 0, MaxDurability = 0;  // 0 and 0: as new
    FIELDS(Name, Rare, Stars, Chance, Min, Max, IsSpecial, Kind, Group, MinPlayerLevel, MinDurability, MaxDurability)
    int Count(engine::Random& random) const;
    int Durability(engine::Random& random, int whole) const;
};

struct DropByType {
    DropType Type = DropType::Common;
    int MinCommon = 1, MaxCommon = 1;  // positions drawn
    std::vector<ItemEntry> Items;
    FIELDS(Type, MinCommon, MaxCommon, Items)
};

struct DropContainerModel {
    struct Container {
        std::vector<DropByType> DropByTypes;
        FIELDS(DropByTypes)
        // Drawn anew each time, as the player's skills and level allow.
        std::vector<ItemEntry> GetEntries(int playerLevel, const items::ArtefactRaiseData& rarities,
                                          engine::Random& random) const;
    };
    std::string Uid;
    bool IsAnimation = false;
    Container Content;
    std::string Icon;  // empty: the window's own
    loot::TypeDropContainers TypeDropContainer = TypeDropContainers::Standart;
    std::string Name;                                              // the title's key
    int KeysRequired = 0, DublonsRequired = 0, VideoRequired = 0;  // to open a locked one
    FIELDS(Uid, IsAnimation, Content, Icon, TypeDropContainer, Name, KeysRequired, DublonsRequired, VideoRequired)
};

class DropContainersData final : public framework::DownloadableScriptableObject {
public:
    struct ItemWithQuantity {
        std::string Item;
        int Quantity = 0;
    };
    FIELDS(_defaultKeysForClosed, _defaultHardCurrencyForClosed, _defaultVideosForClosed, _containers)
    int DefaultKeysForClosed() const { return _defaultKeysForClosed; }
    int DefaultHardCurrencyForClosed() const { return _defaultHardCurrencyForClosed; }
    int DefaultVideosForClosed() const { return _defaultVideosForClosed; }

    const DropContainerModel& Get(const std::string& uid) const;                   // else the first row
    const DropContainerModel& Get(const DropContainerComponent& container) const;  // else the row "Open"
    std::vector<ItemEntry> GetAllEntries(const std::string& uid) const;

    // What else is drawn from the rows.
    using Random = engine::Random;
    ItemWithQuantity GetRandomPrizeFromContainer(const std::string& uid, Random& random) const;
    std::vector<ItemWithQuantity> GetRandomPrizesFromContainer(const std::string&) const { return {}; }
    std::vector<ItemWithQuantity> GetRarePrizesFromContainer(const std::string& uid, int requiredPrizes,
                                                             Random& random) const;
    // With a maxChance of -1 the chance doesn't matter. If there are too few prizes, some come again.
    std::vector<items::ItemForAdd> GetRarePrizesFromContainer(const std::string& uid, int requiredPrizes, int maxChance,
                                                              bool randomized, Random& random) const;
    std::vector<items::ItemForAdd> GetAllPrizes(const std::string& uid, Random& random) const;  // greatest durability
    std::vector<items::ItemForAdd> GetPrizes(const std::string& uid, Random& random) const;     // as new

    void Clear() override { _containers.clear(); }

private:
    int _defaultKeysForClosed = 0, _defaultHardCurrencyForClosed = 0, _defaultVideosForClosed = 0;
    std::vector<DropContainerModel> _containers;
};

}  // namespace loot
