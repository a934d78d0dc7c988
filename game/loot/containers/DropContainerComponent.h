#pragma once
#include "engine/core/Signal.h"
#include "engine/scene/Component.h"

#include <string>

namespace world {
class LocationInteractionObject;
}

namespace loot {

// On a container of the land: a crate, a chest, a corpse.
class DropContainerComponent final : public engine::Component {
public:
    std::string Uid;  // its row
    engine::Ref<world::LocationInteractionObject> LocationInteractionObject;
    engine::Signal<> Gone;  // its object went or was hidden; tells once
    FIELDS(Uid)

    void Init();  // finds its sign for the map, or makes one; awake ones have done so

private:
    void Awake() override { Init(); }
    void OnDisable() override;
};

}  // namespace loot
