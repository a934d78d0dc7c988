#include "game/npc/spawning/NpcView.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/npc/spawning/NpcIkAnimatorComponent.h"
#include "game/npc/spawning/NpcMarkerView.h"
#include "game/world/places/LocationInteractionObject.h"

namespace npc {
namespace {

using world::MapMarkerType;
MapMarkerType TypeOf(bool withQuest) { return withQuest ? MapMarkerType::NpcWithQuest : MapMarkerType::Npc; }

}  // namespace

void NpcView::Init() {
    if (_lio) return;
    _lio = &world::LocationInteractionObject::AddTo(Object(), _npc, TypeOf(_withQuest));
    if (_markerView) _markerView->SetNpc(_npc);
}
engine::Transform& NpcView::PlayerPoint() const { return _playerPosition ? *_playerPosition : GetTransform(); }

void NpcView::SetNpcWithQuest(bool withQuest) {
    _withQuest = withQuest;
    if (_lio) _lio->SetMapMarkerType(TypeOf(withQuest));
}
void NpcView::Click(bool) {
    if (HasDialogs) _onInteract.Fire(*this);
}

}  // namespace npc

COMPONENT(npc::NpcView)
