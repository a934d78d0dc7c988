#pragma once
#include "engine/scene/World.h"

#include <map>
#include <string>

namespace engine {
class AudioSource;
}

namespace ui {

// The short sounds of buttons, windows, counters and alerts: world.Get<InterfaceSounds>().Play("Coin"), by the names of
// content/sounds/Interface.
class InterfaceSounds final : public engine::System {
public:
    explicit InterfaceSounds(engine::World& world) : System(world) {}
    void Play(const std::string& name);

private:
    engine::Ref<engine::AudioSource> _source;  // goes with its scene
    std::map<std::string, double> _last;
};

}  // namespace ui
