#pragma once
#include "engine/core/Random.h"

#include <vector>

namespace world {

// Chooses spots of several groups, such as the shelves of houses: at most `max` of them, and `maxInGroup` of each, in
// turn from one group after the other.
template <class T>
std::vector<T> FindComponentInGroup(std::vector<std::vector<T>> groups, std::size_t max, std::size_t maxInGroup,
                                    engine::Random& random) {
    std::vector<T> all;
    for (const auto& group : groups) all.insert(all.end(), group.begin(), group.end());
    if (all.size() <= max) return all;
    all.clear();
    random.Shuffle(groups);
    for (auto& group : groups) random.Shuffle(group);
    for (std::size_t round = 0; round < maxInGroup; ++round)
        for (const auto& group : groups)
            if (round < group.size() && all.size() < max) all.push_back(group[round]);
    return all;
}

}  // namespace world
