#pragma once
#include "engine/scene/Component.h"
#include "game/markers/scene/IClick.h"

#include <string>

namespace markers {

class InteractivePointComponent;
class InteractivePointsActivationService;

// On a thing that carries the interactive points of its uid. It registers itself, wherever the thing comes from. A tap on
// the thing presses its point's sign.
class InteractiveTarget final : public engine::Component, public IClick {
public:
    void Inject(InteractivePointsActivationService* points) { _points = points; }  // the menu has none
    FIELDS(_uid, _attachmentPlace, _isStatic, _lookPoint, _breadth)
    const std::string& Uid() const { return _uid; }
    void Click(bool always) override;
    engine::Transform& AttachmentPlace() const;                        // that the point is made under
    bool IsStatic() const { return _isStatic; }                        // it faces the look point, not the player
    engine::Transform* LookPoint() const { return _lookPoint.Get(); }  // where one stands to read; none: anywhere
    float Breadth() const { return _breadth; }                         // metres from its sign to its left and right

    engine::Ref<InteractivePointComponent> Point;  // that it carries now

private:
    void Start() override;

    InteractivePointsActivationService* _points = nullptr;
    std::string _uid;
    engine::Ref<engine::Transform> _attachmentPlace, _lookPoint;
    bool _isStatic = false;
    float _breadth = 0;
};

// A spot that a point's panel turns the player's eyes to.
class InteractivePointLookTarget final : public engine::Component {
public:
    FIELDS(_uid)
    const std::string& Uid() const { return _uid; }

private:
    std::string _uid;
};

}  // namespace markers
