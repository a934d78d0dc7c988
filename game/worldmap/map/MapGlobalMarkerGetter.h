#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"
#include "game/worldmap/map/MapMarkerInfo.h"

namespace actions {
class Movement;
}
namespace world {
struct ILocationInteractionsProxy;
}

namespace worldmap {

struct AddedQuestMarker;
struct RemovedQuestMarker;

// Gathers what the map is to show, from all who tell.
class MapGlobalMarkerGetter final : public engine::Implements<> {
public:
    MapGlobalMarkerGetter(actions::Movement& movement, world::ILocationInteractionsProxy& interactions,
                          AddedQuestMarker& addedQuestMarker, RemovedQuestMarker& removedQuestMarker);
    const engine::Stream<const MapMarkerInfo&>& OnQuestAdded() const { return _onQuestAdded; }
    const engine::Stream<>& OnQuestRemoved() const { return _onQuestRemoved; }
    const engine::Stream<const MapMarkerInfo&>& OnGenericAdded() const { return _onGenericAdded; }
    engine::Transform& GetPlayer() const;

private:
    actions::Movement& _movement;
    engine::Stream<const MapMarkerInfo&> _onQuestAdded, _onGenericAdded;
    engine::Stream<> _onQuestRemoved;
};

}  // namespace worldmap
