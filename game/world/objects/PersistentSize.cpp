/*
 * Turns a distance into a scale that grows linearly with it, corrected by the object's own scale.
 */
#include "game/world/objects/PersistentSize.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

#include <algorithm>

namespace world {
namespace {

constexpr float SizeOfOne = 0.0027f;

}  // namespace

void PersistentSize::Init() {
    // GetScale can come before Awake, so the first of them reads the scale. PersistentSizeSetter
    // changes that scale afterwards, and reading it again would feed the result back into itself.
    if (std::exchange(_isInitialized, true)) return;
    _inverseLossy = SizeOfOne / GetTransform().Scale().x;
}
float PersistentSize::GetScale(float distance) {
    Init();
    const float scale = _inverseLossy * (_baseScale + _scaleFactor * distance);
    if (_scaleLessThan1) return scale;
    return _scaleLimit ? std::min(scale, _maxScale) : std::max(scale, 1.f);
}

}  // namespace world

COMPONENT(world::PersistentSize)
