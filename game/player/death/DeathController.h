#pragma once
#include "engine/container/Container.h"

namespace player {

// Nobody dies yet.
class DeathController final : public engine::Implements<> {
public:
    void OnKill() {}  // opens the window that asks how to come back
};

}  // namespace player
