#pragma once
#include "engine/container/Container.h"

#include <set>
#include <string>

namespace app {
struct StatisticsAdd;
struct StatisticsHappened;
}  // namespace app

namespace stations {

// Tells quests and statistics what the player does at a station, which is named by its row.
class QuestStationsHelper final : public engine::Implements<> {
public:
    QuestStationsHelper(app::StatisticsHappened& happened, app::StatisticsAdd& add) : _happened(happened), _add(add) {}
    void OpenStation(const std::string& station);
    void CloseStation();
    void ResetRecipe();
    void OpenRecipe(const std::string& recipe);
    void Cook(const std::string& station, const std::string& recipe, int quantity);
    void RecipeProgress(const std::string& item, bool done);
    void TakeReady(const std::string& station, const std::string& item, int quantity);

    bool IsFreeSpeedUp(const std::string& station) const;  // once, while its quest runs
    void FreeSpeedUpDone(const std::string& station) { _speedUpDone.insert(station); }

private:
    app::StatisticsHappened& _happened;
    app::StatisticsAdd& _add;
    std::set<std::string> _speedUpDone;
};

}  // namespace stations
