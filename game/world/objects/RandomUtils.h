#pragma once
#include "engine/core/Random.h"

#include <functional>
#include <numeric>

namespace world {

// One of the values, by their weights. There has to be one.
template <class Values, class Weight>
auto& GetRandom(engine::Random& random, Values& values, Weight weight) {
    float sum = 0;
    for (auto& each : values) sum += static_cast<float>(std::invoke(weight, each));
    float drawn = random.Float(0, sum);
    for (auto& each : values)
        if ((drawn -= static_cast<float>(std::invoke(weight, each))) < 0) return each;
    return *std::prev(std::end(values));
}

}  // namespace world
