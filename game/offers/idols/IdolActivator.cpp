#include "game/offers/idols/IdolActivator.h"

#include "engine/animation/Animator.h"
#include "engine/audio/AudioClip.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/loot/nodes/IdolComponentMarker.h"

namespace offers {

void IdolActivator::Activate() {
    auto& marker = Object().GetOrAdd<loot::IdolComponentMarker>();
    marker.Uid = _idolUid;
    marker.SpawnPlace = &GetTransform();
    marker.OpenAudioClip = _openAudioClip;
    Object().SetLayer("ResOnIsland");
    Object().SetActive(true);  // it may have been taken before
    if (_animator) _animator->SetEnabled(true);
    if (_effect) _effect->SetActive(true);
    if (_sight) _sight->SetActive(false);
}
void IdolActivator::Deactivate() {
    Object().SetLayer("Default");
    if (auto* marker = Object().Get<loot::IdolComponentMarker>()) marker->Destroy();
}

}  // namespace offers

COMPONENT(offers::IdolActivator)
