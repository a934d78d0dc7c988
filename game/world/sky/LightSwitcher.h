#pragma once
#include "engine/scene/Component.h"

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

private:
    void Awake() override;
    engine::Ref<engine::Light> _light;
    engine::Color _normalColor;
};

}  // namespace world
