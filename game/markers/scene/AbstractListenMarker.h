#pragma once
#include "game/markers/scene/AbstractSpriteMarker.h"

#include <string>

namespace engine {
class SpriteRenderer;
}

namespace markers {

ENUM(StateMarker, Initial, Extended)  // a station's: at rest, or with its cells

// An icon on a stick, which can be tapped.
class AbstractListenMarker : public Tappable<AbstractSpriteMarker> {
public:
    FIELDS_AFTER(Tappable<AbstractSpriteMarker>, _headTransform, _pivot, _stick, _minHeightStick, _timer)

    virtual void SetIcon(const std::string& sprite) = 0;
    void SetStickLength(float metres, bool onMinHeight);  // the second: never below _minHeightStick
    void SetStick(bool on);
    void Enlarge(float times);  // its head, so that he finds it from afar

    virtual StateMarker GetState() const { return StateMarker::Initial; }
    virtual void ListenStateChange(engine::Callback<StateMarker>) {}  // one at a time
    engine::Vector3 GetPivotPosition() const override;
    // Shows or hides it, and turns it to the eyes. The screen point is in shares of the screen, with the depth. True
    // when it is shown.
    virtual bool PostLookAt(engine::Vector3 direction, float sqrDistance, engine::Vector3 screenPoint) = 0;

protected:
    void Face(engine::Vector3 direction);  // upright, with its head looking up or down

    engine::Ref<engine::Transform> _headTransform, _pivot;  // without a pivot, the head
    engine::Ref<engine::SpriteRenderer> _stick;
    float _minHeightStick = 0.2f;
    float _timer = 0.3f;  // seconds until it begins to show

private:
    float _enlarged = 1;
};

}  // namespace markers
