#include "game/ui/widgets/Shading.h"

#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/ui/windows/WindowLayers.h"

#include <algorithm>

namespace ui {

void Shading::Start() {
    if (auto* controls = GetWorld().Find<UIHudController>()) GetTransform().SetParent(&controls->GetTransform());
    GetTransform().SetLastSibling();
}

engine::Image& Shading::Image() { return Object().GetOrAdd<engine::Image>(); }

void Shading::ShowInit(engine::Callback<> action, engine::Color color) {
    _up.Kill();
    _isDown = _isBlack = false;
    _action = std::move(action);
    Image().SetColor(color);
    Object().SetActive(true);
    GetTransform().SetLastSibling();
}

void Shading::ShowFromLight(engine::Callback<> action, float time) {
    ShowInit(std::move(action), engine::Color::Clear());
    _up = GetWorld().Get<engine::Tweens>().Fade(Image(), 1, time).OnEnd(this, &Shading::EndShading);
}

void Shading::ShowFromDark(engine::Callback<> action, float time) {
    ShowInit(std::move(action), engine::Color::Black());
    _isDown = true;
    _time = time;
    _timeToEnd = GetWorld().GetClock().Real() + time;
}

void Shading::BlackScreen() {
    _isBlack = true;
    Image().SetColor(engine::Color::Black());
    Object().SetActive(true);
}

void Shading::Update() {
    if (_isDown) {
        const double left = _timeToEnd - GetWorld().GetClock().Real();
        if (left > 0)
            Image().SetColor({0, 0, 0, std::min(float(left) / _time + 0.25f, 1.f)});
        else
            _isDown = false, EndShading();
    }
    if (_isBlack) Image().SetColor(engine::Color::Black());
}

void Shading::EndShading() {
    if (!_isBlack) Object().SetActive(false);
    std::exchange(_action, {})();
}

}  // namespace ui

COMPONENT(ui::Shading)
