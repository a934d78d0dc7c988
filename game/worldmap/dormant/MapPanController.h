#pragma once
#include "engine/container/Container.h"

namespace engine {
class Transform;
}
namespace framework {
class JoysPlayerSettings;
}

namespace worldmap {

class MapPanView;

// Moves what the eyes of the menu's map follow as the finger draws. Nobody makes it.
class MapPanController final : public engine::Implements<engine::ITickable> {
public:
    MapPanController(MapPanView& ground, engine::Transform& dummy, framework::JoysPlayerSettings& joys)
        : _ground(ground), _dummy(dummy), _joys(joys) {}
    void Tick() override;

private:
    MapPanView& _ground;
    engine::Transform& _dummy;
    framework::JoysPlayerSettings& _joys;
};

}  // namespace worldmap
