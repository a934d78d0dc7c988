/*
 * Remembers whether something unexpected touches the preview. Such a touch sets the flag at once,
 * and the flag falls at the second FixedUpdate after the last one.
 */
#include "game/building/preview/PreviewTrigger.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"

#include <algorithm>

namespace building {
namespace {

std::string Lower(std::string text) {
    std::ranges::transform(text, text.begin(), [](unsigned char each) { return std::tolower(each); });
    return text;
}

}  // namespace

bool PreviewTrigger::IsExpected(const engine::SceneObject& other) const {
    // Part of a name matches in upper or lower case, part of a tag only as written.
    return _expectLayers.Has(other.Layer()) || std::ranges::any_of(_expectTags, [&](auto& tag) {
               return Lower(other.Name()).find(Lower(tag)) != std::string::npos ||
                      other.Tag().find(tag) != std::string::npos;
           });
}
void PreviewTrigger::OnStay(engine::Collider& other) {
    if (IsExpected(other.Object())) return;
    _isCollide = _isTouched = true;
    _collideTag = other.Object().Tag();
}
// Comes before the touches of the same step.
void PreviewTrigger::FixedUpdate() { _isCollide = std::exchange(_isTouched, false); }

}  // namespace building

COMPONENT(building::PreviewTrigger)
