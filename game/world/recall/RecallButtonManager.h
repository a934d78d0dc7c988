#pragma once
#include "engine/container/Container.h"

namespace world {

// The HUD's button for the hook that calls the portal.
class RecallButtonManager final : public engine::Implements<> {
public:
    void RefreshBlock(bool /*on*/) {}
};

}  // namespace world
