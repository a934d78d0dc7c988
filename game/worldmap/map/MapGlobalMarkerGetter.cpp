#include "game/worldmap/map/MapGlobalMarkerGetter.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/worldmap/map/QuestMarkerSignals.h"

namespace worldmap {

MapGlobalMarkerGetter::MapGlobalMarkerGetter(actions::Movement& movement,
                                             world::ILocationInteractionsProxy& interactions,
                                             AddedQuestMarker& addedQuestMarker, RemovedQuestMarker& removedQuestMarker)
    : _movement(movement) {
    addedQuestMarker.Listen(this, [this](engine::SceneObject& aim) {
        _onQuestAdded.Fire({.MarkerType = "Quest", .Transform = &aim.GetTransform(), .Active = true});
    });
    removedQuestMarker.Listen(this, [this] { _onQuestRemoved.Fire(); });
    interactions.OnAdd().Listen(this, [this](const world::LocationInteractionObjectState& state) {
        _onGenericAdded.Fire({.ObjectToMark = &state.Lio,
                              .Uid = state.Lio.Uid(),
                              .MarkerType = engine::ToText(state.Lio.MapMarkerType()),
                              .Transform = &state.Lio.GetTransform(),
                              .Active = state.Active});
    });
}
engine::Transform& MapGlobalMarkerGetter::GetPlayer() const { return _movement.GetTransform(); }

}  // namespace worldmap

SERVICE(worldmap::MapGlobalMarkerGetter)
