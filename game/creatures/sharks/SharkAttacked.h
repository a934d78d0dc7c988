#pragma once
#include "engine/core/Signal.h"

namespace ui {

struct SharkAttacked : engine::Signal<bool> {};  // an attack starts or ends

}  // namespace ui
