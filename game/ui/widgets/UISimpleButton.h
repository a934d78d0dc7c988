#pragma once
#include "engine/gui/PointerEvents.h"
#include "engine/scene/Transform.h"

#include <string>
#include <vector>

namespace engine {
class Image;
}  // namespace engine

namespace ui {

// The game's button: it shrinks while it is pressed and clicks when the finger leaves near the place where it came
// down, so that dragging a list presses nothing. Who listens again replaces only what that form sets.
class UISimpleButton : public engine::Component,
                       public engine::IPointerDown,
                       public engine::IPointerUp,
                       public engine::IPointerClick {
public:
    // Told at press with the event, at release without one.
    using Press = engine::Callback<bool, engine::PointerEvent*>;
    using IndexedPress = engine::Callback<int, bool, engine::PointerEvent*>;

    virtual void Listen(engine::Callback<> click) { _click = std::move(click); }
    void Listen(engine::Callback<const std::string&> click, std::string uid);
    void Listen(engine::Callback<int> click, int id);
    void Listen(engine::Callback<> click, Press press);
    void Listen(int index, IndexedPress press);
    template <class O, class M>
    requires std::is_invocable_v<M, O*>
    void Listen(O* owner, M click) { Listen(engine::Callback<>(owner, click)); }
    virtual void Unlisten() { _click = {}, _press = {}; }

    virtual void Click();
    void ForcedClick() { Click(); }
    virtual void SetBlocked(bool state);  // a blocked button is dimmed, and still shrinks
    bool IsBlocked() const { return _isBlocked; }
    void SetIsBlocked(bool blocked) { _isBlocked = blocked; }  // without dimming
    bool IsMarker() const { return _isMarker; }
    void SetIsMarker(bool marker) { _isMarker = marker; }

    void DoScale(float scale);
    void Animate() { DoYoYoScale(_pressScale, _pressTime); }
    void DoYoYoScale(float scale, float loopTime);  // there and back
    void DisableTransform(bool disable) { _transformDisabled = disable; }

    void OnPointerDown(engine::PointerEvent& event) override;
    void OnPointerUp(engine::PointerEvent& event) override;
    void OnPointerClick(engine::PointerEvent& event) override;

    FIELDS(_isBlocked, _pressScale, _pressTime, _presThresholdDistance, _transformForScale, _transformDisabled)

protected:
    void Awake() override;
    void OnDisable() override;

    Press _press;
    bool _isBlocked = false, _isMarker = false, _isInteractableComponent = false, _transformDisabled = false;
    float _pressScale = 0.9f, _pressTime = 0.1f;
    float _presThresholdDistance = 35;  // pixels
    engine::Ref<engine::Transform> _transformForScale;

private:
    engine::Callback<> _click;
    std::vector<engine::Ref<engine::Image>> _images;
    engine::Vector2 _mousePosition;
    engine::Ref<engine::PointerEvent> _finger;  // that came last: one that rests beside it clicks nothing
    bool _isYoYoScale = false, _isShrunk = false;
};

// On a button's object it makes a HUD marker's button, which clicks by the event of a click and not by distance.
struct IMarkerPanel {
    virtual ~IMarkerPanel() = default;
};

}  // namespace ui
