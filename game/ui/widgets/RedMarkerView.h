#pragma once
#include "engine/scene/Component.h"

#include <limits>

namespace engine {
class Text;
}

namespace ui {

// A red badge that counts what waits for the player. Template: Kit/Badge.
class RedMarkerView : public engine::Component {
public:
    FIELDS(_value)
    void Set(int value);  // up to 99 is told; at 0 it hides

private:
    engine::Ref<engine::Text> _value;
    int _currentValue = std::numeric_limits<int>::min();
};

}  // namespace ui
