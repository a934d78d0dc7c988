#pragma once
#include "engine/scene/Component.h"

namespace ui {
class Shading;
class WindowsController;
}  // namespace ui

namespace actions {

// Buttons for fingers stand back while the mouse turns the view: it couldn't reach them, and keys do what they do. They
// are back as soon as the mouse points, a finger touches, or somebody is to see them.
class MouseFade final : public engine::Component {
public:
    void Inject(const ui::WindowsController& windows, const ui::Shading* shading) {
        _windows = &windows, _shading = shading;
    }
    FIELDS(_alpha, _seconds)
    bool IsPale() const { return _now < 1; }
    void ShowNow();  // at once, and as long as it is told again and again

private:
    void Update() override;
    bool IsOutOfReach() const;  // neither by finger nor by mouse: a talk begins, or a window or the dark lies over it
    const ui::WindowsController* _windows = nullptr;
    const ui::Shading* _shading = nullptr;
    float _alpha = 0, _seconds = 0.4f;
    float _now = 1;
    bool _wasCaptured = false;
    double _shownUntil = 0;  // real time
};

}  // namespace actions
