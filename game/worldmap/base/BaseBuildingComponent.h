#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace world {
class LocationInteractionObject;
}

namespace worldmap {

class BaseBuildingsSaver;

// On a child of a building: how the building looks at one level.
class BaseBuildingStateComponent final : public engine::Component {
public:
    FIELDS(Level)
    int Level = 0;  // -1: while it is removed
};

// On the root of each building of the yard. Whenever it appears, it looks as it is saved.
class BaseBuildingComponent : public engine::Component {
public:
    void Inject(BaseBuildingsSaver* saver) { _saver = saver; }
    FIELDS(Uid, LocationInteractionObject)
    std::string Uid;
    engine::Ref<world::LocationInteractionObject> LocationInteractionObject;  // its sign on the map, if it has one

    void SetView(int level);            // a level without a look of its own has that of the highest
    engine::SceneObject* Look() const;  // the one that is shown, or none

private:
    void OnEnable() override;
    BaseBuildingsSaver* _saver = nullptr;
};

}  // namespace worldmap
