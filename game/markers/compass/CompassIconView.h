#pragma once
#include "engine/scene/Component.h"
#include "game/markers/compass/CompassIconType.h"

namespace engine {
class Group;
class Text;
}  // namespace engine

namespace markers {

struct CompassObject;

// An icon on the compass, with the distance.
class CompassIconView : public engine::Component {
public:
    FIELDS(Type, _canvasGroup, _distanceText)
    CompassIconType Type{};
    virtual void Show(const CompassObject& object,
                      engine::Vector3 player);  // half seen when it lies behind him, or far above
    void SetPosition(float offset);             // from the strip's middle

protected:
    engine::Ref<engine::Group> _canvasGroup;
    engine::Ref<engine::Text> _distanceText;
};

}  // namespace markers
