#include "game/worldmap/map/MapMarker.h"

#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/ui/support/UISupport.h"
#include "game/worldmap/map/DummyMarker.h"
#include "game/worldmap/map/HudMapSettings.h"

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

// What stays on the map though it is far waits beyond its edge, on the way to the thing.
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
    const float heading = (_behavior.DynamicRotation ? *_source->Marker.Transform : player).EulerAngles().y;
    GetTransform().SetLocalEulerAngles({0, 0, -heading});
}

}  // namespace worldmap

COMPONENT(worldmap::MapMarker)
