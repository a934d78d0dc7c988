#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace markers {

class InteractivePointComponent;

// On a thing that interactive points hang on: all that have its uid.
class InteractiveTarget final : public engine::Component {
public:
    FIELDS(_uid, _attachmentPlace, _isStatic, _lookPoint)
    const std::string& Uid() const { return _uid; }
    engine::Transform& AttachmentPlace() const;  // that the points are made under
    bool IsStatic() const { return _isStatic; }  // they face the look point, not the player
    engine::Transform* LookPoint() const { return _lookPoint.Get(); }

    engine::Ref<InteractivePointComponent> Point;  // that it carries now
    bool IsActive = false;                         // it was given one

    void Listen(engine::Callback<InteractiveTarget&> onDestroy) { _onDestroy = std::move(onDestroy); }

private:
    void OnDestroy() override { _onDestroy(*this); }

    std::string _uid;
    engine::Ref<engine::Transform> _attachmentPlace, _lookPoint;
    bool _isStatic = false;
    engine::Callback<InteractiveTarget&> _onDestroy;
};

}  // namespace markers
