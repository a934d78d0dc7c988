#include "game/world/sky/NightLight.h"

#include "engine/render/Light.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/settings/GraphicsChange.h"

#include <algorithm>
#include <utility>

namespace world {

void NightLight::Inject(framework::ObserverManager* observers) {
    if (observers) _isDay = observers->GetObserver<DayState>("Day");
}
void NightLight::Start() {
    if (!_isDay || Get<engine::Light>()) return;
    _isDay->Update.Listen(this, [this](DayState) { Object().SetActive(IsNight()); });
    Object().SetActive(IsNight());
}
void NightLight::Update() {
    constexpr float comes = 0.05f, goes = 0.015f;  // a second
    auto* light = Get<engine::Light>();
    if (!light || !_isDay) return;
    if (_brightest == 0) _brightest = light->Intensity();
    const float passed = GetWorld().GetClock().Delta();
    const float step = std::exchange(_isNew, false) ? _brightest : passed * (IsNight() ? comes : goes);
    light->SetIntensity(std::clamp(light->Intensity() + (IsNight() ? step : -step), 0.f, _brightest));
}

void LightGraphicsAdjuster::Inject(app::GameSettings& settings, app::GraphicsChange& graphicsChange) {
    _settings = &settings;
    _graphicsChange = &graphicsChange;
}
void LightGraphicsAdjuster::Awake() {
    _graphicsChange->Listen(this, &LightGraphicsAdjuster::Show);
    Show(_settings->Graphics());
}
void LightGraphicsAdjuster::Show(int graphics) {
    if (_light) _light->SetActive(graphics >= _minimumGraphicsForEnable);
}

}  // namespace world

COMPONENT(world::NightLight)
COMPONENT(world::LightGraphicsAdjuster)
