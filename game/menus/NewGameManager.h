#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace menus {

class NewGameManager final : public engine::Implements<> {
public:
    static inline engine::Global<int> Money{-1};  // what a new game takes over; -1: its own start amount
};

}  // namespace menus
