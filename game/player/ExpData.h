#pragma once
#include "engine/core/Life.h"

namespace player {

// What each level gives.
class ExpData final : public engine::Trackable {
public:
    float HpOnLevel(int /*level*/) const { return 100; }
};

}  // namespace player
