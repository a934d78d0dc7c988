#include "game/player/rope/FallInsuranceRope.h"

#include "engine/render/Line.h"
#include "engine/render/Material.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/arms/ArmsDrawer.h"

namespace player {

constexpr engine::Color Hemp{0.72f, 0.58f, 0.38f, 1};

void FallInsuranceRope::Awake() {
    _line = &Object().GetOrAdd<engine::Line>();
    _line->SetWidth(0.025f);
    _line->SetColor(Hemp);
    _line->SetMaterial(GetWorld().Get<engine::Resources>().Get<engine::Material>("Props/Rope"));
    _line->SetEnabled(false);
}

void FallInsuranceRope::Tie(engine::Transform& raft, engine::Vector3 anchor, engine::Transform& player,
                            actions::ArmsDrawer* arms) {
    _raft = &raft, _anchor = anchor, _player = &player, _arms = arms;
    _hand = arms ? &arms->HandRight() : nullptr;
    if (arms) arms->OnRopeHandlerSwitch = {this, [this](engine::Transform* hand) { _hand = hand; }};
    _line->SetEnabled(true);
    LateUpdate();
}
void FallInsuranceRope::Untie() {
    if (_arms) _arms->OnRopeHandlerSwitch = {};
    _line->SetEnabled(false);
}

engine::Vector3 FallInsuranceRope::Anchor() const { return _raft->PointToWorld(_anchor); }
void FallInsuranceRope::LateUpdate() {
    if (!_line->Enabled() || !_raft || !_player) return;
    std::vector points{Anchor()};
    if (_hand) points.push_back(_hand->Position());
    points.push_back(_player->Position());
    _line->SetPoints(std::move(points));
}

}  // namespace player

COMPONENT(player::FallInsuranceRope)
