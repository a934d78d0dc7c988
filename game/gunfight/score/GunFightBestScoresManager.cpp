/*
 * Keeps one best score for each level in the data service, and turns a score into a rank and medal
 * by its percentage of the level's maximum.
 */
#include "game/gunfight/score/GunFightBestScoresManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/framework/storage/IDataService.h"
#include "game/gunfight/frame/GunFightLoadManager.h"
#include "game/gunfight/score/GunFightScoreTable.h"

namespace gunfight {
namespace {

std::string KeyOf(const std::string& level) { return "gunfight.best.score.by.level." + level; }

}  // namespace

void GunFightBestScoresManager::SaveBestScore(int score) {
    const std::string& level = GunFightLoadManager::CurrentLocation();
    // An equal score is written again; only a lower one is left out.
    if (score < GetBestScore(level)) return;
    _dataService.SetInt(KeyOf(level), score);
    _dataService.Save();
}
int GunFightBestScoresManager::GetBestScore(const std::string& level) { return _dataService.GetInt(KeyOf(level)); }

int GunFightBestScoresManager::GetRank(const std::string& level, int score) const {
    // A score of 450 with a maximum of 600 asks the table for 75. Dividing as floats lets the
    // percentage be rounded instead of cut.
    return _table.GetRank(
        engine::RoundToInt(static_cast<float>(score) * 100 / static_cast<float>(_table.GetMaxScore(level))));
}
std::string GunFightBestScoresManager::GetMedalName(const std::string& level, int score) const {
    // A score of 0 earns no medal, even if a rank begins at 0 percent.
    return score == 0 ? "" : _table.GetMedalName(GetRank(level, score));
}

}  // namespace gunfight

SERVICE(gunfight::GunFightBestScoresManager)
