#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/SceneObject.h"

#include <vector>

namespace engine {
class Image;
class Slider;
}  // namespace engine

namespace items {

// A bar that tells what is left of a thing that wears.
class DurabilityView final : public engine::Component {
public:
    FIELDS(_colors, _health, _line, _back)
    void Refresh(float normalize);  // share of a new one; at 0 and below nothing shows
    engine::Color GetColor(float normalize) const;
    void Enable(bool isEnable);
    void Hide(bool isHide) { Object().SetActive(isHide); }  // true shows the view

private:
    std::vector<engine::Color> _colors;  // little, half, much
    engine::Ref<engine::Slider> _health;
    engine::Ref<engine::Image> _line;
    engine::Ref<engine::SceneObject> _back;
};

}  // namespace items
