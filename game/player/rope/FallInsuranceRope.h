#pragma once
#include "engine/scene/Component.h"

namespace actions {
class ArmsDrawer;
}
namespace engine {
class Line;
}

namespace player {

// The rope itself: from its anchor on the raft over the hand that holds it to the player's belt.
class FallInsuranceRope final : public engine::Component {
public:
    FIELDS()
    void Tie(engine::Transform& raft, engine::Vector3 anchor, engine::Transform& player, actions::ArmsDrawer* arms);
    void Untie();
    engine::Vector3 Anchor() const;  // wherever the raft has taken it

private:
    void Awake() override;
    void LateUpdate() override;
    engine::Ref<engine::Line> _line;
    engine::Ref<engine::Transform> _raft, _player, _hand;
    engine::Ref<actions::ArmsDrawer> _arms;
    engine::Vector3 _anchor;  // in the raft's frame
};

}  // namespace player
