/*
 * Declares the service for best scores, which holds no score itself: it reads and writes through
 * the data service and leaves ranks to the table.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/gunfight/score/IGunFightScore.h"

namespace framework {
struct IDataService;
}

namespace gunfight {

class GunFightScoreTable;

class GunFightBestScoresManager final : public engine::Implements<IGunFightBestScores> {
public:
    GunFightBestScoresManager(const GunFightScoreTable& table, framework::IDataService& dataService)
        : _table(table), _dataService(dataService) {}
    // Takes the level from the load manager, whereas the other methods are told theirs.
    void SaveBestScore(int score) override;
    int GetBestScore(const std::string& level) override;
    int GetRank(const std::string& level, int score) const override;
    std::string GetMedalName(const std::string& level, int score) const override;

private:
    const GunFightScoreTable& _table;
    framework::IDataService& _dataService;
};

}  // namespace gunfight
