#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

namespace npc {

// Where the talk on the screen stands: it starts, a line begins, it is there in full, all is as before.
ENUM(EDialogState, Begin, TalkStart, TalkEnd, End)

struct DialogStateChanged : engine::Signal<EDialogState> {};

}  // namespace npc
