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

// Shows its object only at night.
class NightLight : public engine::Component {
public:
    void Inject(framework::ObserverManager* observers);
    void Describe(engine::Fields&) {}

protected:
    void Start() override;
    virtual void IsDayOnUpdate(DayState now) { Object().SetActive(now == DayState::Night); }

private:
    std::shared_ptr<framework::IObserverLite<DayState>> _isDay;
};

// The moon's light, which comes and goes slowly.
class MoonLight final : public NightLight {
public:
    FIELDS_AFTER(NightLight, _maxLight)

private:
    void Update() override;
    void IsDayOnUpdate(DayState now) override { _isNight = now == DayState::Night; }
    float _maxLight = 0.2f;
    bool _isNight = false;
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
