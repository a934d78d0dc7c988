/*
 * Plays a body's sounds and manages its markers in the scene. Inject and SetModel supply what it
 * works with; without a model or the marker system, the marker methods do nothing.
 * CreateMarkerForPickUp registers PickUp as the marker's listener, and PickUp then passes the
 * body's container on by signal.
 */
#include "game/actions/weapons/DamageView.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/markers/scene/SceneMarkerSystem.h"

namespace actions {

void DamageView::OnDamage() { PlaySound(_getDamageSound); }
void DamageView::PlayRandom(const std::vector<std::shared_ptr<engine::AudioClip>>& clips) {
    // An empty list has nothing to pick from. With clips in it, Inject must have run, since
    // _random is null until then.
    if (!clips.empty()) PlaySound(_random->Pick(clips));
}
void DamageView::PlaySound(const std::shared_ptr<engine::AudioClip>& clip) {
    auto* voice = Get<engine::AudioSource>();
    if (voice && clip) voice->PlayOnce(clip);
}

void DamageView::CreateWink() {
    constexpr float height = 0.7f;
    // Only a body whose model names a container gets a marker.
    if (!_model || _model->ContainerId.empty() || !_sceneMarkerSystem) return;
    // Without a marker transform of its own, the body's position is used.
    const engine::Transform& place = _marker ? *_marker : GetTransform();
    _sceneMarkerSystem->Add({.Root = &Object(), .LayerPoint = place.Position(), .Icon = "Chunia_icon", .IsOn = false},
                            true, height);
}
void DamageView::CreateMarkerForPickUp() {
    if (_sceneMarkerSystem) _sceneMarkerSystem->SetOnListen(Object(), {this, &DamageView::PickUp});
}
void DamageView::PickUp() {
    auto* holds = Get<loot::DropContainerComponent>();
    if (!holds || !_onPickupDropContainer) return engine::LogError("nothing to take from " + Object().Path());
    // The signal goes out first, then the marker changes; after the error above, the marker stays
    // as it was.
    _onPickupDropContainer->Fire(*holds);
    _sceneMarkerSystem->ChangeForDrop(Object());
}

}  // namespace actions

COMPONENT(actions::DamageView)
