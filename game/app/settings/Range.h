#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Random.h"

namespace app {

// Whole numbers, both ends included.
struct Range {
    int Min = 0, Max = 0;
    int Random(engine::Random& random) const { return random.Int(Min, Max + 1); }
    FIELDS(Min, Max)
    bool operator==(const Range&) const = default;
};

}  // namespace app
