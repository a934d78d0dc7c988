#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace framework {
class TextLocalization;
}
namespace world {
struct MapLocationLoad;
}

namespace player {

// A label with the name of the area in which the raft hangs.
class LocationNowComponent final : public engine::Component {
public:
    void Inject(world::MapLocationLoad& mapLocationLoad) { _mapLocationLoad = &mapLocationLoad; }
    void Set(const std::string& zone);

private:
    void OnEnable() override { ShowCurrent(); }  // its window opens
    void Start() override;
    void ShowCurrent();
    world::MapLocationLoad* _mapLocationLoad = nullptr;
    engine::Ref<framework::TextLocalization> _name;
};

}  // namespace player
