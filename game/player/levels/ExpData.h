#pragma once
#include "game/framework/tables/Table.h"

#include <vector>

namespace player {

enum class ExpType;

struct ExpValue {
    int Level = 0;                                                               // as shown, from 1 on
    int ForLevel = 0;                                                            // experience that ends it
    int Loot = 0, Building = 0, Station = 0, Quest = 0, Enemy = 0, Monster = 0;  // experience for one of each
    float TimeHpRegen = 20;
    int Hp = 0, Armor = 0, Craft = 0;
    FIELDS(Level, ForLevel, Loot, Building, Station, Quest, Enemy, Monster, TimeHpRegen, Hp, Armor, Craft)
};

// What each level asks for and gives: a row for each, in order. Levels beyond the last are like it.
class ExpData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_res)
    int LevelMax() const { return static_cast<int>(_res.size()); }
    int HpOnLevel(int level) const { return GetValue(level).Hp; }
    float GetTimeHpRegen(int level) const { return GetValue(level).TimeHpRegen; }
    int ForLevel(int storedLevel) const { return GetValue(storedLevel + 1).ForLevel; }
    int ExpForType(ExpType type, int level) const;
    int ExpForLevelUp(int experience, int storedLevel) const;  // 0 without such a level
    int ExpForLevel(int playerLevel, int difference) const;    // of so many levels together

private:
    const ExpValue& GetValue(int level) const;  // that of level 1 for 0
    std::vector<ExpValue> _res;
};

}  // namespace player
