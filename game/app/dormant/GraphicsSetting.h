#pragma once
#include "engine/core/Fields.h"

#include <string>
#include <vector>

namespace engine {
class Resources;
}

namespace app {

// Draws the game's things with an outline, or without.
class GraphicsSetting final : public engine::Trackable {
public:
    void Inject(engine::Resources& resources) { _resources = &resources; }
    FIELDS(_mainMaterials, _armsMaterial, _default, _cell)
    void SetGraphics(bool outline);

private:
    std::vector<std::string> _mainMaterials;
    std::string _armsMaterial, _default = "Lit", _cell = "Lines";  // the last two are shaders
    engine::Resources* _resources = nullptr;
};

}  // namespace app
