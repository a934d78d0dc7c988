#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace money {

// Whether the player counts as one who buys: windows offer such a player no videos.
class PlayersAsBuyers final : public engine::Implements<> {
public:
    static inline engine::Global<bool> IsBuyer{false};
};

}  // namespace money
