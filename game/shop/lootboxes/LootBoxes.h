#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace engine {
class Random;
}

namespace shop {

// One prize of a loot box.
struct LootBoxItemEntry {
    static constexpr const char* OrdinaryIcon = "superbox_cell";
    std::string Name;  // an item
    int Count = 1;
    int Chance = 0;                   // its weight
    std::string Icon = OrdinaryIcon;  // of its frame. Another marks a special prize, which comes with an ordinary one
    bool IsAvailable = true;
    int Rare = 0, Stars = 0;
    FIELDS(Name, Count, Chance, Icon, IsAvailable, Rare, Stars)
    bool IsSpecial() const { return Icon != OrdinaryIcon; }
};

struct LootBoxModel {
    std::string Uid;        // an item, too
    int WithoutRepeat = 0;  // after so many more boxes a prize can come again
    std::vector<LootBoxItemEntry> Items;
    FIELDS(Uid, WithoutRepeat, Items)
};

class LootBoxes final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_lootBoxes)
    const std::vector<LootBoxModel>& GetAll() const { return _lootBoxes; }
    // By its own uid, or by that of one of its packs: "Tin", "Tin.5". Null for an unknown one.
    const LootBoxModel* GetLootBox(const std::string& uid) const;

private:
    std::vector<LootBoxModel> _lootBoxes;
};

// Draws prizes from boxes of one kind. What the last ones gave, the next ones don't.
class RandomIgnore {
public:
    explicit RandomIgnore(const LootBoxModel& box) : _box(box) {}
    // The places of one or two prizes in the list; of two the special one comes last.
    std::vector<int> Draw(engine::Random& random);

private:
    static constexpr int MaxCountWithoutRepeat = 5;
    struct Barred {
        std::string Name;
        int Boxes = 0;
    };
    int DrawOne(engine::Random& random) const;
    bool IsBarred(const LootBoxItemEntry& entry) const;
    void Bar(int index);

    const LootBoxModel _box;
    std::vector<Barred> _barred;
};

}  // namespace shop
