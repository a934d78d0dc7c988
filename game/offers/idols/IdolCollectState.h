#pragma once
#include "engine/container/Container.h"

namespace offers {

// How many idols the player has found. There are none yet.
class IdolCollectState final : public engine::Implements<> {
public:
    int CollectedCount() const { return 0; }
    int IdolsAmount() const { return 0; }
};

}  // namespace offers
