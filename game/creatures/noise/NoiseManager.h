#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace creatures {

class NoiseManager final : public engine::Implements<> {
public:
    // Any noise fills the ring at once, and the burrower comes: for one quest.
    static inline engine::Global<bool> NEED_FAST_NOISE{false, engine::Renew::WithScene};
    void SetAnxiety(float /*anxiety*/, bool /*up*/) {}
};

}  // namespace creatures
