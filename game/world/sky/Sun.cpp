#include "game/world/sky/Sun.h"

#include "engine/core/Random.h"
#include "engine/render/Light.h"
#include "engine/render/Sky.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/world/sky/Clouds.h"
#include "game/world/sky/LightSwitcher.h"
#include "game/world/sky/WorldTime.h"

#include <cmath>

namespace world {
namespace {

constexpr const char* Time = "Time";  // the player's scale that holds the hour
constexpr float NightBegins = 0.6f, NightEnds = 0.95f;
constexpr float RainWindow = 0.01f;  // rain begins and ends only within it: if time jumps past it, that is left out
constexpr float RainyLight = 0.28f;

}  // namespace

void Sun::Inject(WorldTime& worldTime, framework::ObserverManager& observers,
                 player::ICharacteristicManager& characteristics, engine::Random& random,
                 app::StatisticsHappened& happened) {
    _worldTime = &worldTime;
    _characteristics = &characteristics;
    _random = &random;
    _clock = observers.GetObserver<float>("WorldTime");
    _day = framework::MakeObservable<DayState>("Day");
    _lamplight = framework::MakeObservable<float>("Lamplight");
    _hour = framework::MakeObservable<int>("Hour");
    _minute = framework::MakeObservable<int>("Minute");
    observers.RegisterObservable(_day);
    observers.RegisterObservable(_lamplight);
    observers.RegisterObservable(_hour);
    observers.RegisterObservable(_minute);
    happened.Listen(this, [this](const std::string& key, int) {
        if (key == _rainsAfter) BringRain();
    });
}

void Sun::Start() {
    _light = Object().GetBelow<engine::Light>();
    _switcher = Object().GetBelow<LightSwitcher>();
    _clouds = GetWorld().Find<Clouds>();
    _angles = GetTransform().LocalEulerAngles();
    _characteristics->AddCharacteristic(Time, _hour->Value());
    PlanRain();
    ReadClock();
    ChangeDay();
    _nights = 0;
}

void Sun::LateUpdate() {
    ReadClock();
    Shine();
    _worldTime->TimeSpeed = _day->Value() == DayState::Night ? _worldTime->NightTimeSpeed : _worldTime->DayTimeSpeed;
    ChangeDay();
    LetItRain();
}

void Sun::ReadClock() {
    const double day = _worldTime->SecondsInDay, now = _clock->Value();
    _state24 = static_cast<float>(now / day - std::floor(now / day));
    const float sinceSunrise =
        _state24 - (static_cast<float>(_sunriseMinutes) / 60 + static_cast<float>(_sunriseHour)) / 24;
    _state = sinceSunrise > 0 ? sinceSunrise : sinceSunrise + 1;

    const int minutes = static_cast<int>(_state24 * 24 * 60), hour = minutes / 60;
    if (minutes % 60 != _minute->Value()) _minute->SetValue(minutes % 60);
    if (hour == _hour->Value()) return;
    _hour->SetValue(hour);
    if (auto* told = _characteristics->GetCharacteristic(Time))
        _characteristics->Change(
            Time, {.Type = player::EffectType::increment, .Goal = hour, .Value = (hour - told->Value() + 24) % 24});
}

void Sun::Shine() {
    using engine::Color;
    const float dark = _clouds ? _clouds->Darkness() : 0, sunLight = _sunLight(_state24);
    const Color ambient = _gradientAmbient.At(_state24), fog = _gradientFog.At(_state24);
    const auto behindClouds = [dark](Color fair, Color most) {
        return Lerp(fair, Color{std::min(fair.r, most.r), std::min(fair.g, most.g), std::min(fair.b, most.b)}, dark);
    };
    engine::Sky& sky = GetWorld().Get<engine::Sky>();
    sky.SetFogColor(behindClouds(fog, {0.62f, 0.64f, 0.66f}));
    sky.SetAmbient(behindClouds(ambient, {0.46f, 0.48f, 0.53f}));
    if (sky.Material()) sky.Material()->SetFloat("_AtmosphereThickness", _atmosphereThickness(_state24));
    for (const GradientForMaterial& each : _gradients)
        if (each.Material) each.Material->SetColor(each.ColorUid, each.Gradient.At(_state24));
    GetTransform().SetLocalEulerAngles({_state * 360, _angles.y, _angles.z});
    if (!_light) return;
    _light->SetIntensity(std::lerp(sunLight, std::min(sunLight, RainyLight), dark));
    if (_switcher) _switcher->SetColor(_gradientSun.At(_state24));
}

void Sun::ChangeDay() {
    constexpr float nightfall = 0.014f;  // of a day; in the morning it fades until the sun is up
    _lamplight->SetValue(engine::Clamp01(std::min((_state - NightBegins) / nightfall, (1 - _state) / (1 - NightEnds))));
    const DayState now = _state > NightBegins && _state < NightEnds ? DayState::Night : DayState::Day;
    if (now == _day->Value()) return;
    _day->SetValue(now);
    if (now != DayState::Night) return;
    PlanRain();
    ++_nights;
}

// --- Rain ---

void Sun::PlanRain() {
    _timeStartRain = _random->Float(0.1f, 0.65f);
    _rainLasts = _random->Float(0.05f, 0.08f);
    if (_rainyDay == 0) _rainyDay = _random->IntUpTo(1, 4);
}
void Sun::BringRain() {
    _timeStartRain = _state24;
    _nights = _rainyDay;
}
void Sun::LetItRain() {
    if (!_clouds) return;
    _clouds->Show(_state24 > 0, _cloudsDensity(_state24));
    const auto isTime = [this](float time) { return _state24 >= time && _state24 <= time + RainWindow; };
    if (_clouds->IsRain() && isTime(_timeEndRain)) _clouds->ShowRainClouds(false, 0.5f);
    if (_nights < _rainyDay || !isTime(_timeStartRain)) return;
    if (!_clouds->IsRain()) _timeEndRain = std::fmod(_state24 + _rainLasts, 1.f);
    _clouds->ShowRainClouds(true, 0.5f);
    _rainyDay = _nights = 0;
}

}  // namespace world

COMPONENT(world::Sun)
