#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace npc {

// The player found a note. He reads it, and never keeps it: at once if he took it, in a quiet moment if it was given.
struct NotesAddSignal : engine::Signal<std::string /*item*/, bool /*taken*/> {};

}  // namespace npc
