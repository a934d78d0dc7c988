#pragma once
#include "engine/core/Maths.h"

#include <string>

namespace player {

// One line of what a thing does, as windows show it.
struct WindowView {
    std::string Localization, Hint, Icon;
    engine::Color IconColor;
    std::string Value, AddValue;
    engine::Color AddValueColor;
    int OldValue = 0, NewValue = 0;
    int Type = 0;  // lines stand in its order
    bool operator<(const WindowView& other) const { return Type < other.Type; }
};
struct SkillView : WindowView {
    std::string NextValue;
};

}  // namespace player
