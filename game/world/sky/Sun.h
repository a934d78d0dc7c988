#pragma once
#include "engine/core/Curve.h"
#include "engine/scene/Component.h"
#include "game/framework/observables/Observable.h"
#include "game/world/sky/DayState.h"

#include <string>

namespace app {
struct StatisticsHappened;
}
namespace engine {
class Light;
class Material;
class Random;
}  // namespace engine
namespace player {
struct ICharacteristicManager;
}

namespace world {

class Clouds;
class LightSwitcher;
class WorldTime;

struct GradientForMaterial {
    engine::Gradient Gradient;
    std::shared_ptr<engine::Material> Material;
    std::string ColorUid = "_Color";
    FIELDS(Gradient, Material, ColorUid)
};

// Above the sun's light. It tells the hour, turns the light, colours it, the air and some materials, and lets it rain
// now and then. All curves and gradients run over a day, from midnight on.
class Sun final : public engine::Component {
public:
    void Inject(WorldTime& worldTime, framework::ObserverManager& observers,
                player::ICharacteristicManager& characteristics, engine::Random& random,
                app::StatisticsHappened& happened);
    FIELDS(_sunLight, _atmosphereThickness, _cloudsDensity, _gradientSun, _gradientFog, _gradientAmbient, _gradients,
           _sunriseHour, _sunriseMinutes, _rainsAfter)
    float State() const { return _state; }  // the part of a day since sunrise, above 0 to 1

private:
    void Start() override;
    void LateUpdate() override;
    void ReadClock();
    void Shine();
    void ChangeDay();
    void PlanRain();
    void BringRain();
    void LetItRain();

    engine::Curve _sunLight, _atmosphereThickness, _cloudsDensity;
    engine::Gradient _gradientSun, _gradientFog, _gradientAmbient;
    std::vector<GradientForMaterial> _gradients;
    int _sunriseHour = 6, _sunriseMinutes = 0;
    std::string _rainsAfter;  // what brings the rain at once

    WorldTime* _worldTime = nullptr;
    player::ICharacteristicManager* _characteristics = nullptr;
    engine::Random* _random = nullptr;
    std::shared_ptr<framework::IObserverLite<float>> _clock;
    std::shared_ptr<framework::Observable<DayState>> _day;
    std::shared_ptr<framework::Observable<float>> _lamplight;
    std::shared_ptr<framework::Observable<int>> _hour, _minute;

    engine::Ref<engine::Light> _light;
    engine::Ref<LightSwitcher> _switcher;
    engine::Ref<Clouds> _clouds;
    engine::Vector3 _angles;
    float _state = 0, _state24 = 0;  // since sunrise, since midnight

    float _timeStartRain = 0, _rainLasts = 0, _timeEndRain = 0;  // parts of a day
    int _rainyDay = 0, _nights = 0;  // it may rain after so many nights; how many were there
};

}  // namespace world
