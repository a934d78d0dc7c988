#pragma once
// What shines at night alone.

#include "engine/scene/SceneObject.h"
#include "game/framework/observables/Observable.h"
#include "game/world/sky/DayState.h"

namespace app {
class GameSettings;
struct GraphicsChange;
}  // namespace app

namespace world {

// A light that comes with the night, and goes as slowly as the sun rises. An object without one is shown only at night.
class NightLight final : public engine::Component {
public:
    void Inject(framework::ObserverManager* observers);
    void Describe(engine::Fields&) {}

private:
    void Start() override;
    void Update() override;
    std::shared_ptr<framework::IObserverLite<DayState>> _day;
    std::shared_ptr<framework::IObserverLite<float>> _lamplight;  // what lamps and the moon give now, 0 to 1
    float _brightest = 0;
};

// Shows a light only if the player has chosen a fine picture.
class LightGraphicsAdjuster final : public engine::Component {
public:
    void Inject(app::GameSettings& settings, app::GraphicsChange& graphicsChange);
    FIELDS(_light, _minimumGraphicsForEnable)

private:
    void Awake() override;
    void Show(int graphics);
    app::GameSettings* _settings = nullptr;
    app::GraphicsChange* _graphicsChange = nullptr;
    engine::Ref<engine::SceneObject> _light;
    int _minimumGraphicsForEnable = 4;
};

}  // namespace world
