#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/core/Maths.h"

namespace building {

struct BuildSizeChanged : engine::Signal<engine::Vector3> {};

// How far the raft reaches that the player sees, in whole metres.
class BuildSizeUtil final : public engine::Implements<> {
public:
    static inline engine::Global<int> BUILDINGS{0};  // pieces that got their object since the program's start

    engine::Vector3 GetSize() { return {}; }
};

}  // namespace building
