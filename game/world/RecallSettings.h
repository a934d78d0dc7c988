#pragma once
#include "engine/core/Life.h"

namespace world {

class RecallSettings final : public engine::Trackable {
public:
    int RecallCost() const { return 25; }  // craft stamina for one call
};

}  // namespace world
