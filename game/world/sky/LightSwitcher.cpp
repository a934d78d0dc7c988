#include "game/world/sky/LightSwitcher.h"

#include "engine/render/Light.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Tween.h"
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
    if (!_light) return;
    const engine::Color to = isDark ? engine::Color{0, 0, 0} : _normalColor;
    auto& tweens = GetWorld().Get<engine::Tweens>();
    if (immediately) {
        tweens.Kill(_light.Get());
        _light->SetColor(to);
    } else {
        tweens.Tint(*_light, to, 2).SetEase(engine::Ease::Linear);  // in place of one that runs
    }
}

}  // namespace world

COMPONENT(world::LightSwitcher)
