#pragma once
// What players do, as dotted keys: "craft.item.Rope". Quests, chains and tutorials live on it.

#include "engine/core/Signal.h"

#include <string>

namespace app {

struct StatisticEntry;

struct StatisticsInc : engine::Signal<std::string> {};
struct StatisticsAdd : engine::Signal<std::string, double> {};
struct StatisticsSet : engine::Signal<std::string, double> {};
struct StatisticsChange : engine::Signal<std::string> {};
struct StatisticsHappened : engine::Signal<std::string, int> {};
struct StatisticEvent : engine::Signal<std::string, const StatisticEntry&> {};

}  // namespace app
