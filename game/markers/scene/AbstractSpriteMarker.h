#pragma once
#include "engine/core/Signal.h"
#include "engine/scene/Component.h"
#include "game/markers/scene/IClick.h"

#include <memory>

namespace engine {
class Collider;
class Material;
}  // namespace engine

namespace markers {

// A view that stands in the world and shows itself between two distances from the eyes.
class AbstractSpriteMarker : public engine::Component {
public:
    FIELDS(_collider)
    void ChangeOn(bool on);
    void SetDistance(float max, float min);  // metres; it hides until it is looked at again
    void UnShow();
    bool IsShown() const { return _show; }
    bool IsNear(float sqrDistance) const;
    void SeOffCollider();                                                  // it can't be tapped
    virtual void SetMaterial(const std::shared_ptr<engine::Material>&) {}  // of all that it draws
    virtual engine::Vector3 GetPivotPosition() const = 0;

protected:
    void Show(bool on);
    void SetTappable(bool on);
    virtual void Animate(bool on) = 0;

    float _minSqrDistance = 0, _maxSqrDistance = 0;

private:
    bool _show = false;
    engine::Ref<engine::Collider> _collider;  // takes the taps, while the view is shown
};

// Makes a view that can be tapped.
template <class View>
class Tappable : public View, public IListen, public IClick {
public:
    void Listen(engine::Callback<> onClick) final {
        _onClick.Clear();
        AddListen(std::move(onClick));
    }
    void AddListen(engine::Callback<> onClick) {  // called after the others
        if (onClick) _onClick.Listen(std::move(onClick));
    }
    void Unlisten() final { _onClick.Clear(); }
    void Click(bool always) final {
        if (this->IsShown() || always) _onClick.Fire();
    }

private:
    engine::Signal<> _onClick;
};

}  // namespace markers
