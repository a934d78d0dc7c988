#pragma once
#include "engine/core/Text.h"

namespace ui {

// How long a text stays that disappears by itself: one has to notice it, and then to read it.
inline float SecondsToRead(std::string_view text) { return 2 + 0.06f * static_cast<float>(engine::Characters(text)); }

}  // namespace ui
