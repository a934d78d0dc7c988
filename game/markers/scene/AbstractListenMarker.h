#pragma once
#include "engine/core/Signal.h"
#include "engine/scene/Component.h"
#include "game/markers/scene/IClick.h"

namespace markers {

ENUM(StateMarker, Initial, Extended)  // a station's: at rest, or with its cells

// A view that stands in the world and shows itself between two distances from the eyes.
class AbstractSpriteMarker : public engine::Component {
public:
    void ChangeOn(bool on);
    void SetDistance(float max, float min);  // metres; it hides until it is looked at again
    void UnShow();
    virtual bool IsNear(float sqrDistance) const {
        return _minSqrDistance < sqrDistance && sqrDistance < _maxSqrDistance;
    }
    virtual engine::Vector3 GetPivotPosition() const = 0;

protected:
    virtual void Show(bool on) = 0;

    float _minSqrDistance = 0, _maxSqrDistance = 0;
    bool _show = false;
};

// One with an icon that can be tapped.
class AbstractListenMarker : public AbstractSpriteMarker, public IListen, public IClick {
public:
    FIELDS_AFTER(AbstractSpriteMarker, _headTransform, _pivot, _timer)
    void Listen(engine::Callback<> onClick) override;
    void AddListen(engine::Callback<> onClick);  // after what it has
    void Unlisten() override { _onClick.Clear(); }
    void Click(bool always) override;

    virtual StateMarker GetState() const { return StateMarker::Initial; }
    virtual void ListenStateChange(engine::Callback<StateMarker> onChange) = 0;  // one at a time
    engine::Vector3 GetPivotPosition() const override;
    // Shows or hides it, and turns it to the eyes. The screen point is in shares of the screen, with the depth. True
    // when it is shown.
    virtual bool PostLookAt(engine::Vector3 direction, float sqrDistance, engine::Vector3 cameraForward,
                            engine::Vector3 screenPoint) = 0;

protected:
    engine::Ref<engine::Transform> _headTransform, _pivot;  // without a pivot, the head
    float _timer = 0.3f;                                    // seconds until it begins to show

private:
    engine::Signal<> _onClick;
};

}  // namespace markers
