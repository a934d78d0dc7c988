#pragma once
#include "engine/container/Container.h"

namespace player {

// Starts and ends effects. None runs yet.
class EffectsManager final : public engine::Implements<> {
public:
    void Load() {}
    void ClearAll() {}
};

}  // namespace player
