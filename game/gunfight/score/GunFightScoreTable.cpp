/*
 * Answers from the table's lists, with a fallback where an entry is missing.
 */
#include "game/gunfight/score/GunFightScoreTable.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "game/framework/tables/Table.h"

namespace gunfight {

int GunFightScoreTable::Get(GunFightScoreEvent event) const {
    const auto* found = engine::FindBy(_data, &GunFightScoreValue::Event, event);
    return found ? found->Score : 0;
}
int GunFightScoreTable::GetMaxScore(const std::string& level) const {
    if (const auto* found = engine::FindBy(_levels, &GunFightScoreByLevel::Level, level)) return found->MaxScore;
    engine::LogError("Please define max scores for level " + level);
    // The best scores divide by this, so the fallback mustn't be 0.
    return 1;
}
int GunFightScoreTable::GetRank(int percent) const {
    // With ranks of 0 to 49 and 50 to 100, 50 gives the second, and so does 120 by the line below.
    // A percentage in a gap gives 0.
    for (const GunFightRankDataValue& rank : _ranks)
        if (rank.ScoreFrom <= percent && percent <= rank.ScoreTo) return rank.Rank;
    return !_ranks.empty() && percent > _ranks.back().ScoreTo ? _ranks.back().Rank : 0;
}
std::string GunFightScoreTable::GetMedalName(int rank) const {
    // Ranks count from 1 and entries from 0, so rank 2 takes entry 1.
    return rank >= 1 && rank <= static_cast<int>(_ranks.size())
               ? _ranks[static_cast<std::size_t>(rank - 1)].RankMedalName
               : "";
}

}  // namespace gunfight

TABLE(gunfight::GunFightScoreTable, "GunFightScoreTable")
