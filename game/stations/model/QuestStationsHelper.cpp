#include "game/stations/model/QuestStationsHelper.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/quests/core/QuestsChecker.h"

#include <algorithm>

namespace stations {

void QuestStationsHelper::OpenStation(const std::string& station) { _add.Fire("station." + station + ".open", 1); }
void QuestStationsHelper::CloseStation() { _add.Fire("interface.station.exit", 1); }
void QuestStationsHelper::ResetRecipe() { _happened.Fire("Station.ResetRecipe", 1); }
void QuestStationsHelper::OpenRecipe(const std::string& recipe) {
    ResetRecipe();
    _happened.Fire("station.recipe." + recipe, 1);
}
void QuestStationsHelper::Cook(const std::string& station, const std::string& recipe, int quantity) {
    _add.Fire(station + ".cook." + recipe, quantity);
}
void QuestStationsHelper::RecipeProgress(const std::string& item, bool done) {
    _happened.Fire("station." + item + (done ? ".done" : ".inProgress"), 1);
}
void QuestStationsHelper::TakeReady(const std::string& station, const std::string& item, int quantity) {
    _add.Fire(station + ".Take." + item, quantity);
    _add.Fire("craft.item." + item, quantity);
}

bool QuestStationsHelper::IsFreeSpeedUp(const std::string& station) const {
    return !_speedUpDone.contains(station) && std::ranges::count(quests::QuestsChecker::QuestsStarted(), station) > 0;
}

}  // namespace stations

SERVICE(stations::QuestStationsHelper)
