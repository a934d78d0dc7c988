/*
 * Builds a chain of links, shows as many as reach to the anchor, and lets them fall when it
 * breaks. Create lays the links out along the z axis, LateUpdate turns that axis to the anchor,
 * and Break hands over to a routine that frees them.
 */
#include "game/enemies/encounters/Chain.h"

#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"

namespace enemies {

engine::Vector3 ChainLink::GetSize() const {
    const engine::Vector3 scale = GetTransform().LocalScale(), size = _boxCollider->Size();
    return {scale.x * size.x, scale.y * size.y, scale.z * size.z};
}
void ChainLink::SetFree() {
    _isFree = true;
    _rb->SetKinematic(false);
}
void ChainLink::FixedUpdate() {
    if (_isFree && GetTransform().Position().y <= _destroyOnY) Object().Destroy();
}

void Chain::Create(float length) {
    Lenght = length;
    const float link = _linkPrefab ? _linkPrefab->GetSize().z : 0;
    if (link <= 0) return;
    // Only whole links: a length of 10 with links of 0.3 gives 33, the last of them at 9.6. Links
    // from an earlier call stay unless Clear came first.
    for (int i = 0; i < static_cast<int>(length / link); ++i)
        engine::Instantiate(*_linkPrefab, &Object())
            .GetTransform()
            .SetLocalPosition({0, 0, link * static_cast<float>(i)});
}
void Chain::LateUpdate() {
    if (!_anchor) return;
    GetTransform().LookAt(_anchor->Position());
    const float out = Distance(GetTransform().Position(), _anchor->Position());
    // With 3 metres run out and links of 0.5, those at 0 to 2.5 show and the one at 3 is hidden.
    for (engine::SceneObject* link : Object().Children()) link->SetActive(link->GetTransform().LocalPosition().z < out);
}
void Chain::Clear() {
    for (engine::SceneObject* link : Object().Children()) link->Destroy();
}

void Chain::Break() {
    // Without an anchor LateUpdate no longer turns the chain or switches its links.
    _anchor = nullptr;
    // Moved up beside the shark, so that it is not destroyed together with it.
    if (engine::SceneObject* shark = Object().Parent()) GetTransform().SetParent(shark->GetTransform().Parent());
    GetWorld().Get<engine::Routines>().Start(this, Fall());
}
engine::Routine Chain::Fall() {
    for (engine::SceneObject* each : Object().Children()) {
        const engine::Ref<ChainLink> link = each->Get<ChainLink>();
        if (link) link->SetFree();
        co_await engine::NextFrame();
    }
    // Freed links destroy themselves once they are low enough; the chain that holds them may go
    // only after the last.
    co_await engine::Until([this] { return Object().ChildCount() == 0; });
    Object().Destroy();
}

}  // namespace enemies

COMPONENT(enemies::ChainLink)
COMPONENT(enemies::Chain)
