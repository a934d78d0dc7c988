#pragma once
#include <string>

namespace creatures {

struct AdaptiveDifficultyRankValue;

struct IAdaptiveDifficulty {
    virtual ~IAdaptiveDifficulty() = default;
    virtual int Get() const = 0;  // the score
    virtual std::string GetRank() const = 0;
    virtual const AdaptiveDifficultyRankValue* GetRankValue() const = 0;  // none outside all ranks
};

}  // namespace creatures
