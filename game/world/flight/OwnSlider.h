#pragma once
#include "engine/scene/Component.h"

#include <optional>

namespace world {

// A bar that is cut to a part of its full size.
class OwnSlider final : public engine::Component {
public:
    void SetHorizontal(float part);  // 0 to 1

private:
    void Awake() override { Measure(); }
    engine::Vector2 Measure();
    std::optional<engine::Vector2> _size;  // the full one
};

}  // namespace world
