#include "game/world/sky/NightLight.h"

#include "engine/render/Light.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/settings/GraphicsChange.h"

namespace world {

void NightLight::Inject(framework::ObserverManager* observers) {
    if (!observers) return;
    _day = observers->GetObserver<DayState>("Day");
    _lamplight = observers->GetObserver<float>("Lamplight");
}
void NightLight::Start() {
    if (auto* light = Get<engine::Light>()) return void(_brightest = light->Intensity());
    if (!_day) return;
    const auto show = [this](DayState now) { Object().SetActive(now == DayState::Night); };
    _day->Update.Listen(this, show);
    show(_day->Value());
}
void NightLight::Update() {
    auto* light = Get<engine::Light>();
    if (light && _lamplight) light->SetIntensity(_brightest * _lamplight->Value());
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
