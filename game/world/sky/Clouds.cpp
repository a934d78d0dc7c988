#include "game/world/sky/Clouds.h"

#include "engine/render/Sky.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/world/sky/Rain.h"

#include <algorithm>
#include <cmath>

namespace world {
namespace {

constexpr float GatherTime = 12, DisperseTime = 16;  // seconds
constexpr float Least = 0.01f, Rise = 0.01f;         // of the rain's strength, and a second
constexpr float RainHeight = 25;                     // above the player

}  // namespace

void Clouds::Show(bool show, float density) {
    if (!IsRain() && !_isEndRain) _fair = show ? density : 0;
}
void Clouds::ShowRainClouds(bool rain, float intensivity) {
    if (_isStartRain || _isEndRain || (rain && _isRain)) return;
    (rain ? _isStartRain : _isEndRain) = true;
    if (!rain) return;
    _intensivity = Least;
    _maxIntensivity = intensivity;
}
void Clouds::SetRaining(bool rains) {
    _isRain = rains;
    if (_rain) _rain->Object().SetActive(rains);
    _changed->Fire(rains ? "Rain.on" : "Rain.off");
}

void Clouds::Update() {
    const float seconds = GetWorld().GetClock().Delta();
    if (_isStartRain) {
        _dark += seconds / GatherTime;
        if (_dark >= 1) {
            _isStartRain = false;
            SetRaining(true);
        }
    }
    if (_isEndRain) {
        _dark -= seconds / DisperseTime;
        if (_dark <= 0) {
            _isEndRain = false;
            SetRaining(false);
        }
    }
    _dark = std::clamp(_dark, 0.f, 1.f);
    if (_lighting) _lighting->SetActive(_isRain && !_isEndRain);
    if (const auto& sky = GetWorld().Get<engine::Sky>().Material())
        sky->SetFloat("_Clouds", std::lerp(_fair, 1.6f, _dark));
    if (!_isRain || !_rain) return;
    _intensivity = std::clamp(_intensivity + (_isEndRain ? -Rise : Rise) * seconds, Least, _maxIntensivity);
    _rain->SetIntensivity(_intensivity * _dark);  // it ends with its clouds
    if (const auto* player = GetWorld().Find<actions::Movement>())
        _rain->GetTransform().SetPlace(player->Position() + engine::Vector3::Up() * RainHeight, {});
}

}  // namespace world

COMPONENT(world::Clouds)
