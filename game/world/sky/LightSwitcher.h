#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

namespace engine {
class Light;
}

namespace world {

struct MapLocationLoad;
struct MapLocationUnload;

// On a sun: the game's own, or that of a place, which shines only while its place is there.
class LightSwitcher final : public engine::Component {
public:
    void Listen(const MapLocationLoad& load, const MapLocationUnload& unload);
    void SetDark(bool isDark, bool immediately);
    void SetColor(engine::Color normal);  // where nothing darkens it

private:
    void Awake() override;
    void SetBrightness(float brightness);
    engine::Ref<engine::Light> _light;
    engine::Color _normalColor;
    float _brightness = 1;
    engine::Tween _fade;
};

}  // namespace world
