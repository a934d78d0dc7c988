#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Value.h"
#include "game/markers/map/MarkerBehaviorSettings.h"

namespace engine {
class Image;
}

namespace worldmap {

class DummyMarker;
class HudMapSettings;

// An icon of the small map, for one marker of the flat copy of the place. It lies in a layer that turns and moves with
// the player.
class MapMarker final : public engine::Component {
public:
    FIELDS(_icon)
    void Init(DummyMarker& source, const markers::MapMarkerBehavior& behavior);
    void SetBehavior(const markers::MapMarkerBehavior& behavior);
    void Follow(const engine::Transform& player, const HudMapSettings& map);
    void Clear();

    bool IsPersistent() const { return _behavior.Persistent; }
    const DummyMarker* Source() const { return _source.Get(); }
    engine::Bag Subscriptions;  // while it shows this source

private:
    float ScaleAt(float distance, const HudMapSettings& map) const;
    engine::Ref<engine::Image> _icon;
    engine::Ref<DummyMarker> _source;
    markers::MapMarkerBehavior _behavior;
};

}  // namespace worldmap
