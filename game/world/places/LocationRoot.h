#pragma once
#include "engine/scene/Component.h"
#include "game/world/places/ERoot.h"

namespace world {

// On a top object of a place, which holds what is shown from the raft, or what is there to walk on (ERoot).
class LocationRoot : public engine::Component {
public:
    FIELDS(Type)
    ERoot Type = ERoot::None;
    virtual void Activate(bool on);
};

// A root that is always there, and shows or hides only one of its children.
class AdvancedLocationRoot final : public LocationRoot {
public:
    FIELDS_AFTER(LocationRoot, _forHide)
    void Activate(bool on) override;

private:
    engine::Ref<engine::SceneObject> _forHide;
};

}  // namespace world
