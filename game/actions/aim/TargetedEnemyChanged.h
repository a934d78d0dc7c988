#pragma once
#include "engine/core/Signal.h"

namespace actions {

struct TargetedEnemyChanged : engine::Signal<int /*id, or 0*/> {};

}  // namespace actions
