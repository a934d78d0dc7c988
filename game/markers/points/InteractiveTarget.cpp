#include "game/markers/points/InteractiveTarget.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointsActivationService.h"

namespace markers {

void InteractiveTarget::Start() {
    if (_points) _points->RegisterTarget(*this);
}
void InteractiveTarget::Click(bool) {
    if (Point) Point->Click();
}
engine::Transform& InteractiveTarget::AttachmentPlace() const {
    return _attachmentPlace ? *_attachmentPlace : GetTransform();
}

}  // namespace markers

COMPONENT(markers::InteractiveTarget)
COMPONENT(markers::InteractivePointLookTarget)
