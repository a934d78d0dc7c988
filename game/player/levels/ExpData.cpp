#include "game/player/levels/ExpData.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "game/player/levels/ExpType.h"

#include <algorithm>
#include <stdexcept>

namespace player {

const ExpValue& ExpData::GetValue(int level) const {
    if (_res.empty()) throw std::runtime_error("ExpData has no row");
    const ExpValue* row = engine::FindBy(_res, &ExpValue::Level, std::max(level, 1));
    return row ? *row : _res.back();
}

int ExpData::ExpForType(ExpType type, int level) const {
    const ExpValue& row = GetValue(level);
    switch (type) {
        case ExpType::Station:
            return row.Station;
        case ExpType::Quest:
            return row.Quest;
        case ExpType::Enemy:
            return row.Enemy;
        case ExpType::Monster:
            return row.Monster;
        case ExpType::Building:
            return row.Building;
        case ExpType::Craft:
            return row.Craft;
        default:
            return row.Loot;
    }
}
int ExpData::ExpForLevelUp(int experience, int storedLevel) const {
    const ExpValue* row = engine::FindBy(_res, &ExpValue::Level, storedLevel + 2);
    return row ? row->ForLevel - experience : 0;
}
int ExpData::ExpForLevel(int playerLevel, int difference) const {
    int sum = 0;
    for (int level = playerLevel; level < playerLevel + difference; ++level) {
        if (const ExpValue* row = engine::FindBy(_res, &ExpValue::Level, level)) {
            sum += row->ForLevel;
        } else {
            engine::LogError("не найдено значение опыта для уровня " + engine::ToText(level));
            engine::LogError("Это как бы ненормально");
        }
    }
    return sum;
}

}  // namespace player

TABLE(player::ExpData, "ExpData")
