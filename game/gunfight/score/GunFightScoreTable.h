#pragma once
#include "game/gunfight/score/IGunFightScore.h"

#include <vector>

namespace gunfight {

struct GunFightScoreValue {
    GunFightScoreEvent Event{};
    int Score = 0;
    FIELDS(Event, Score)
};
struct GunFightScoreByLevel {
    std::string Level;  // its scene
    int MaxScore = 0;   // 100 %
    FIELDS(Level, MaxScore)
};
struct GunFightRankDataValue {
    int Rank = 0;                    // its place in the list, from 1
    int ScoreFrom = 0, ScoreTo = 0;  // percent; both belong to it
    std::string RankMedalName;
    FIELDS(Rank, ScoreFrom, ScoreTo, RankMedalName)
};

class GunFightScoreTable final : public engine::Trackable {
public:
    int MaxScoreForHealth = 1000, MaxScoreForAccuracy = 5000;
    FIELDS(_data, _levels, _ranks, MaxScoreForHealth, MaxScoreForAccuracy)

    int Get(GunFightScoreEvent event) const;
    int GetMaxScore(const std::string& level) const;
    int GetRank(int percent) const;  // 0 below the first rank; above the last one that
    std::string GetMedalName(int rank) const;

private:
    std::vector<GunFightScoreValue> _data;
    std::vector<GunFightScoreByLevel> _levels;
    std::vector<GunFightRankDataValue> _ranks;
};

}  // namespace gunfight
