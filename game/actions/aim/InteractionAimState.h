#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

namespace actions {

// What a press would do.
ENUM(InteractionAimState, None, WithWeapon, Use, Target, Hit, Teleport)

struct InteractionAimChanged : engine::Signal<InteractionAimState> {};

}  // namespace actions
