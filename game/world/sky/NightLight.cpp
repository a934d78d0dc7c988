#include "game/world/sky/NightLight.h"

#include "engine/render/Light.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/settings/GraphicsChange.h"

#include <algorithm>

namespace world {

void NightLight::Inject(framework::ObserverManager* observers) {
    if (observers) _isDay = observers->GetObserver<DayState>("Day");
}
void NightLight::Start() {
    if (!_isDay) return;
    _isDay->Update.Listen(this, &NightLight::IsDayOnUpdate);
    IsDayOnUpdate(_isDay->Value());
}

void MoonLight::Update() {
    auto* light = Get<engine::Light>();
    if (!light) return;
    const float step = 0.05f * GetWorld().GetClock().Delta();
    light->SetIntensity(std::clamp(light->Intensity() + (_isNight ? step : -step), 0.f, _maxLight));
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
COMPONENT(world::MoonLight)
COMPONENT(world::LightGraphicsAdjuster)
