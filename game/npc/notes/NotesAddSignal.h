#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace npc {

// The player found a note. He reads it, and never keeps it.
struct NotesAddSignal : engine::Signal<std::string /*item*/> {};

}  // namespace npc
