/*
 * Turns a count of sources into a percentage that climbs steeply at first and flattens out.
 */
#include "game/stations/extractors/ExtractorSettings.h"

#include "engine/core/Text.h"
#include "game/framework/tables/Table.h"

#include <algorithm>
#include <cmath>

namespace stations {

// By default, two sources give 40 + 60 * 1 / 2 = 70; three give 82.4, rounded to 80.
int ExtractorSettings::Efficiency(int sources) const {
    if (sources <= 0) return 0;
    const auto least = static_cast<float>(MinEfficiency), most = static_cast<float>(MaxSources - 1);
    const float more = std::min(static_cast<float>(sources - 1), most);
    return engine::RoundToInt((least + (100 - least) * std::sqrt(more) / std::sqrt(most)) / 5) * 5;
}

}  // namespace stations

TABLE(stations::ExtractorSettings, "ExtractorSettings")
