#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace loot {

class AirdropManager final : public engine::Implements<> {
public:
    static inline engine::Global<bool> LaunchedOnce{false};  // in this run
    static inline engine::Global<int> AirdropsShot{0};

    void Refresh(bool /*unblocked*/) {}
    void Clear() {}
};

}  // namespace loot
