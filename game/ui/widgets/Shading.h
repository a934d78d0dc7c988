#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

namespace engine {
class Image;
}

namespace ui {

// Covers the screen in black while a scene or a place changes. A new fade takes the place of the running one, whose
// action is dropped; an action runs once, at the end of its own fade.
class Shading final : public engine::Component {
public:
    void ShowFromLight(engine::Callback<> action, float time);  // to black, then the action
    void ShowFromDark(engine::Callback<> action, float time);   // from black, in real time
    void BlackScreen();  // at once, until the next fade; the running one still ends with its action
    bool IsBlack() const { return _isBlack; }  // by BlackScreen

private:
    void Start() override;
    void Update() override;
    void ShowInit(engine::Callback<> action, engine::Color color);
    void EndShading();
    engine::Image& Image();

    engine::Callback<> _action;
    engine::Tween _up;
    bool _isDown = false, _isBlack = false;
    float _time = 0;
    double _timeToEnd = 0;
};

}  // namespace ui
