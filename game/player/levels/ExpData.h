#pragma once
#include "engine/core/Life.h"

namespace player {

// What each level gives.
class ExpData final : public engine::Trackable {
public:
    int LevelMax() const { return 1; }
    int HpOnLevel(int /*level*/) const { return 100; }
    int ForLevel(int /*level*/) const { return 100; }  // experience that ends the level
};

}  // namespace player
