#pragma once
#include "game/creatures/difficulty/AdaptiveDifficultySignal.h"
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace creatures {

ENUM(AdaptiveDifficultyRank, Childish1, Childish2, Childish3, Standard1, Standard2, Standard3, Hardcore1, Hardcore2,
     Hardcore3)

struct AdaptiveDifficultyValue {
    AdaptiveDifficultyTypes Type{};
    int Value = 0;
    FIELDS(Type, Value)
};

struct AdaptiveDifficultyRankValue {
    AdaptiveDifficultyRank Rank{};
    int From = 0, To = 0;                                        // of the score; From itself is outside
    float Attack = 0, Health = 0, Misses = 0, MortalEffect = 0;  // percent of what enemies have; 0 changes nothing
    FIELDS(Rank, From, To, Attack, Health, Misses, MortalEffect)
};

class AdaptiveDifficultyData final : public framework::DownloadableScriptableObject {
public:
    int MinValue = 0, MaxValue = 0;
    int Get(AdaptiveDifficultyTypes type) const;
    const AdaptiveDifficultyRankValue* GetRankValue(int score) const;  // or none
    std::string GetRankName(int score) const;                          // or empty
    FIELDS(MinValue, MaxValue, _data, _data2)

private:
    std::vector<AdaptiveDifficultyValue> _data;
    std::vector<AdaptiveDifficultyRankValue> _data2;
};

}  // namespace creatures
