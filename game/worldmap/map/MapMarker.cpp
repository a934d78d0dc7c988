#include "game/worldmap/map/MapMarker.h"

#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/ui/support/UISupport.h"
#include "game/worldmap/map/DummyMarker.h"
#include "game/worldmap/map/HudMapSettings.h"

#include <algorithm>

namespace worldmap {

void MapMarker::Init(DummyMarker& source, const markers::MapMarkerBehavior& behavior) {
    _source = &source;
    SetBehavior(behavior);
    const engine::Vector3 place = source.WorldPosition();
    Object().GetRectangle()->SetAnchoredPosition(place.xz());  // until it follows, in the order of its layer
    Object().SetActive(true);
}
void MapMarker::SetBehavior(const markers::MapMarkerBehavior& behavior) {
    _behavior = behavior;
    ui::UISupport::SetSprite(_icon.Get(), behavior.Sprite);
    _icon->SetNativeSize();
}
void MapMarker::Clear() {
    Subscriptions.Clear();
    _source = nullptr;
    Object().SetActive(false);
}

// Smaller than on the large map, where there is more room. It grows as it comes in over the edge.
float MapMarker::ScaleAt(float distance, const HudMapSettings& map) const {
    constexpr float whole = 0.8f, least = 0.5f;
    const float room = (map.RadiusInWorldUnits() - distance) * map.PixelsPerWorldUnit();
    const float scale = std::min(whole, room / (Object().GetRectangle()->Size().x / 2));
    return scale < least ? 0 : scale;
}

// The marker of a far thing that always shows waits beyond the map's edge, on the way to the thing.
void MapMarker::Follow(const engine::Transform& player, const HudMapSettings& map) {
    if (!_source) return;
    const engine::Vector2 thing = _source->WorldPosition().xz(), middle = player.Position().xz();
    const engine::Vector2 away = thing - middle;
    constexpr float beyond = 10;
    engine::Vector2 place = thing * map.PixelsPerWorldUnit();
    if (_behavior.Persistent && away.Length() > map.RadiusInWorldUnits())
        place = middle * map.PixelsPerWorldUnit() +
                away.Normalized() * (static_cast<float>(map.MinimapRadiusInPixels()) + beyond);
    Object().GetRectangle()->SetAnchoredPosition(place);
    GetTransform().SetLocalScale(engine::Vector3::One() * (_behavior.Persistent ? 1 : ScaleAt(away.Length(), map)));
    const float heading = (_behavior.DynamicRotation ? *_source->Marker.Transform : player).EulerAngles().y;
    GetTransform().SetLocalEulerAngles({0, 0, -heading});
}

}  // namespace worldmap

COMPONENT(worldmap::MapMarker)
