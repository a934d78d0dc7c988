#pragma once
#include "engine/container/Container.h"

namespace player {

// Watches: each brings a dead player back once. They aren't counted yet.
class WatchManager final : public engine::Implements<> {
public:
    int Watch() const { return 0; }
    void Add(int /*amount*/) {}
};

}  // namespace player
