#include "game/loot/effects/ResDestroyers.h"

#include "engine/core/Random.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "engine/time/Tween.h"
#include "game/loot/effects/Remains.h"

#include <cmath>

namespace loot {
namespace {

template <class Kind>
void SwitchColliders(const engine::SceneObject& node, bool on) {
    for (Kind* each : node.GetAll<Kind>()) each->SetEnabled(on);
}
void Show(const engine::Ref<engine::SceneObject>& part, bool on) {
    if (part) part->SetActive(on);
}
void Remove(engine::Ref<engine::SceneObject>& remains) {
    if (remains) remains->Destroy();
    remains = nullptr;
}

}  // namespace

// --- A tree ---

void TreeCutAnimator::DestroyMe() {
    SwitchColliders<engine::BoxCollider>(Object(), false);
    Show(_main, false);
    _destroyedFragments = ShowRemains(*this, _destroyed.Get());
    _destroyedStump = ShowRemains(*this, _stump.Get());
    _isDestroy = true;
    _disappearing = GetWorld().Get<engine::Later>().In(
        this, _disappearTime, [this] { Disappear(); }, engine::Timing::Real);
}
void TreeCutAnimator::Disappear() {
    _disappearing.Cancel();
    Remove(_destroyedFragments), Remove(_destroyedStump);
    if (!_destroyed) Object().SetActive(false);
}
void TreeCutAnimator::ResetState() {
    if (!_isDestroy) return;
    Disappear();
    SwitchColliders<engine::BoxCollider>(Object(), true);
    Show(_main, true), Show(_destroyed, false), Show(_stump, false);
    Object().SetActive(true);
    _isDestroy = false;
}

// --- A plant ---

// Equally tall at each visit: what else grows in a place keeps clear of it.
void ResAnimator::Awake() {
    const engine::Vector3 place = GetTransform().LocalPosition();
    engine::SeededRandom random(static_cast<int>(std::lrint(place.x * 100) * 31 + std::lrint(place.z * 100)));
    GetTransform().SetLocalScale(GetTransform().LocalScale() * (0.7f + 0.3f * float(random.NextDouble())));
    _rest = Target().GetTransform().LocalRotation();
}
void ResAnimator::Show() {
    SwitchColliders<engine::BoxCollider>(Object(), false);
    const engine::Vector3 angles = GetTransform().EulerAngles();
    _falling = GetWorld()
                   .Get<engine::Tweens>()
                   .Turn(Target().GetTransform(), engine::Quaternion::Euler({angles.x, angles.y, _angle}), 2)
                   .SetEase(engine::Ease::Flash, 1)
                   .OnEnd(this, [this] {
                       _falling = GetWorld().Get<engine::Later>().In(this, 1, [this] { Target().SetActive(false); });
                   });
}
void ResAnimator::ResetState() {
    _falling.Cancel();
    Target().SetActive(false);
    SwitchColliders<engine::BoxCollider>(Object(), true);
    Target().GetTransform().SetLocalRotation(_rest);
    Target().SetActive(true);
}

// --- What loses a part ---

void ResChangerView::DestroyMe() {
    SwitchColliders<engine::Collider>(Object(), false);
    Show(_disableElement, false);
}
void ResChangerView::ResetState() {
    SwitchColliders<engine::Collider>(Object(), true);
    Show(_disableElement, true);
}

// --- A rock ---

void ResExtChangerView::DestroyMe() {
    SwitchColliders<engine::Collider>(Object(), false);
    Show(_disableElement, false);
    _fragments = ShowRemains(*this, _enableElement.Get());
    _prevLayer = Object().Layer();
    Object().SetLayer(0);
    _isAct = true;
    _disappearing = GetWorld().Get<engine::Later>().In(
        this, _disappearTime, [this] { Disappear(); }, engine::Timing::Real);
}
void ResExtChangerView::Disappear() {
    _disappearing.Cancel();
    Remove(_fragments);
    Object().SetActive(false);
}
void ResExtChangerView::ResetState() {
    if (!_isAct) return;
    Disappear();
    SwitchColliders<engine::Collider>(Object(), true);
    Show(_disableElement, true), Show(_enableElement, false);
    Object().SetLayer(_prevLayer);
    Object().SetActive(true);
    _isAct = false;
}

}  // namespace loot

COMPONENT(loot::TreeCutAnimator)
COMPONENT(loot::ResAnimator)
COMPONENT(loot::ResChangerView)
COMPONENT(loot::ResExtChangerView)
