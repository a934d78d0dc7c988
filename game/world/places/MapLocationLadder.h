#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

namespace engine {
class Transform;
}

namespace world {

// A ladder of a place, to which a tap on its mark leads the player.
class MapLocationLadder final : public engine::Component {
public:
    FIELDS(AutoMovePlace, AutoMoveWatchPlace)
    engine::Ref<engine::Transform> AutoMovePlace, AutoMoveWatchPlace;  // where he goes, and then looks
};

// On the triggers at a ladder's ends: they tell the player's body where on it he is.
class LadderBottomCollider final : public engine::Component, public engine::ITouch {
private:
    void OnEnter(engine::Collider& other) override;
};
class LadderTopCollider final : public engine::Component, public engine::ITouch {
private:
    void OnEnter(engine::Collider& other) override;
    void OnLeave(engine::Collider& other) override;
};

}  // namespace world
