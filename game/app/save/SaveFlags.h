#pragma once
#include "engine/core/Global.h"

namespace app {

// What one scene tells the next about the save game.
struct SaveFlags {
    static inline engine::Global<bool> SandboxEnabled{false};        // play that leaves no trace
    static inline engine::Global<bool> SandboxEnds{false};           // with the scene that is there now
    static inline engine::Global<bool> NeedStatisticsWindow{false};  // the player is dead and has to choose
    static inline engine::Global<bool> IsContinue{false};            // he only went to the menu and back
};

}  // namespace app
