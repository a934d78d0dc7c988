#include "game/world/sky/LightSwitcher.h"

#include "engine/render/Light.h"
#include "engine/scene/ComponentType.h"
#include "game/world/places/MapLocationSignals.h"

namespace world {

void LightSwitcher::Awake() {
    _light = Get<engine::Light>();
    if (_light) _normalColor = _light->Color();
}
void LightSwitcher::Listen(const MapLocationLoad& load, const MapLocationUnload& unload) {
    load.Listen(this, [this](const std::string&) {
        if (_light) _light->SetEnabled(true);
    });
    unload.Listen(this, [this] {
        if (_light) _light->SetEnabled(false);
    });
}
void LightSwitcher::SetDark(bool isDark, bool immediately) {
    const float to = isDark ? 0 : 1;
    _fade.Kill();
    if (immediately || _brightness == to) return SetBrightness(to);
    _fade = GetWorld()
                .Get<engine::Tweens>()
                .Number(this, _brightness, to, 2, [this](float now) { SetBrightness(now); })
                .SetEase(engine::Ease::Linear);
}
void LightSwitcher::SetColor(engine::Color normal) {
    _normalColor = normal;
    SetBrightness(_brightness);
}
void LightSwitcher::SetBrightness(float brightness) {
    _brightness = brightness;
    if (_light) _light->SetColor(_normalColor * brightness);
}

}  // namespace world

COMPONENT(world::LightSwitcher)
