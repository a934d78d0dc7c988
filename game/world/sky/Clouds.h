#pragma once
#include "engine/scene/Component.h"

namespace app {
struct CharacteristicChanged;
}

namespace world {

class Rain;

// How cloudy the sky is. Before it rains they gather, afterwards they drift apart.
class Clouds final : public engine::Component {
public:
    void Inject(app::CharacteristicChanged& changed) { _changed = &changed; }
    FIELDS(_rain, _lighting)
    void Show(bool show, float density);                // of fair weather, 0 to 1
    void ShowRainClouds(bool rain, float intensivity);  // how strong it gets, 0 to 1
    bool IsRain() const { return _isStartRain || _isRain; }
    float Darkness() const { return _dark; }  // 0 to 1, when it rains

private:
    void Update() override;
    void SetRaining(bool rains);

    engine::Ref<Rain> _rain;
    engine::Ref<engine::SceneObject> _lighting;  // is there while it rains
    app::CharacteristicChanged* _changed = nullptr;
    bool _isStartRain = false, _isRain = false, _isEndRain = false;
    float _fair = 0, _dark = 0;  // density of fair weather, and how much of it has turned
    float _intensivity = 0, _maxIntensivity = 0;
};

}  // namespace world
