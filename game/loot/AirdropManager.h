#pragma once
#include "engine/container/Container.h"

namespace loot {

class AirdropManager final : public engine::Implements<> {
public:
    void Refresh(bool /*unblocked*/) {}
};

}  // namespace loot
