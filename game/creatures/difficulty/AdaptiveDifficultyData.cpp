#include "game/creatures/difficulty/AdaptiveDifficultyData.h"

#include "engine/core/Find.h"

#include <algorithm>

namespace creatures {

int AdaptiveDifficultyData::Get(AdaptiveDifficultyTypes type) const {
    if (const AdaptiveDifficultyValue* row = engine::FindBy(_data, &AdaptiveDifficultyValue::Type, type))
        return row->Value;
    engine::LogError("Adaptive Difficulty value was not found for type " + engine::ToText(type) + ". Returned 0.");
    return 0;
}
const AdaptiveDifficultyRankValue* AdaptiveDifficultyData::GetRankValue(int score) const {
    const auto found = std::ranges::find_if(
        _data2, [score](const AdaptiveDifficultyRankValue& row) { return row.From < score && score <= row.To; });
    return found == _data2.end() ? nullptr : &*found;
}
std::string AdaptiveDifficultyData::GetRankName(int score) const {
    const AdaptiveDifficultyRankValue* row = GetRankValue(score);
    return row ? engine::ToText(row->Rank) : "";
}

}  // namespace creatures

TABLE(creatures::AdaptiveDifficultyData, "AdaptiveDifficultyData")
