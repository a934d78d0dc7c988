#include "game/markers/points/InteractiveTarget.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace markers {

engine::Transform& InteractiveTarget::AttachmentPlace() const {
    return _attachmentPlace ? *_attachmentPlace : GetTransform();
}

}  // namespace markers

COMPONENT(markers::InteractiveTarget)
