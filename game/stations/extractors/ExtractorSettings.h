#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

namespace stations {

// What all extractors share.
struct ExtractorSettings final : engine::Trackable {
    int VideoAmount = 3;     // that open the second cell
    int RubyCost = 10;       // dublons, for the second or the third one
    int MinEfficiency = 40;  // percent with a single source
    int MaxSources = 5;      // more of them add nothing; at least 2
    FIELDS(VideoAmount, RubyCost, MinEfficiency, MaxSources)

    int Efficiency(int sources) const;  // in percent, by fives
};

}  // namespace stations
