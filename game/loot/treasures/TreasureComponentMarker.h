#pragma once
#include "game/loot/nodes/AbstractResComponentMarker.h"

namespace world {
class LocationInteractionObject;
}

namespace loot {

class TreasurePlace;

class TreasureComponentMarker final : public AbstractResComponentMarker {
public:
    std::string LocationUid;
    engine::Ref<TreasurePlace> Place;  // none if it lies at no such place
    engine::Ref<world::LocationInteractionObject> LocationInteractionObject;
    std::string Message;  // what its taker reads; of a skull, how many he carries
    FIELDS_AFTER(AbstractResComponentMarker, LocationInteractionObject, Message, _appearObjects, _appearTime)
    void FireDestroy();  // taken: off the map

private:
    void Start() override;
    std::vector<engine::Ref<engine::SceneObject>> _appearObjects;  // a while after it came
    float _appearTime = 1.5f;
};

}  // namespace loot
