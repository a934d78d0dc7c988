#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Value.h"
#include "game/world/places/MapMarkerType.h"

#include <string>

namespace actions {
class ToolTarget;
}
namespace loot {
class ResComponentMarker;
}

namespace world {

// On each object that the map shows, or that the player can use. Whoever makes such an object, or brings it back, gives
// it to ILocationInteractionsProxy.
class LocationInteractionObject final : public engine::Component {
public:
    // For an object whose template has none.
    static LocationInteractionObject& AddTo(engine::SceneObject& object, std::string uid, world::MapMarkerType type);

    FIELDS(_uid, _resComponentMarker, _toolTarget, _mapMarkerType)

    const std::string& Uid() const { return _uid; }
    void SetUid(std::string uid) { _uid = std::move(uid); }
    world::MapMarkerType MapMarkerType() const { return _mapMarkerType; }
    void SetMapMarkerType(world::MapMarkerType type);

    bool IsResource() const { return static_cast<bool>(_resComponentMarker); }
    bool IsToolTarget() const { return static_cast<bool>(_toolTarget); }
    loot::ResComponentMarker* ResComponentMarker() const { return _resComponentMarker.Get(); }
    actions::ToolTarget* ToolTarget() const { return _toolTarget.Get(); }
    void SetResComponentMarker(loot::ResComponentMarker* marker);

    void FireDestroy() { _onRemoved.Fire(); }                        // off the map, though the object may stay
    const engine::Stream<>& OnRemove() const { return _onRemoved; }  // may come twice
    const engine::Stream<>& OnRefresh() const { return _onRefresh; }

private:
    void OnDestroy() override { FireDestroy(); }

    std::string _uid;
    engine::Ref<loot::ResComponentMarker> _resComponentMarker;
    engine::Ref<actions::ToolTarget> _toolTarget;
    world::MapMarkerType _mapMarkerType = world::MapMarkerType::Resource;
    engine::Stream<> _onRemoved, _onRefresh;
};

}  // namespace world
