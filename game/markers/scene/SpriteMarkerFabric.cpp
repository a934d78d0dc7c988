/*
 * Builds the views of a marker from the thing's data and the caller's settings. Each kind copies
 * its templates through Make, gives them the distances at which they are seen, and leaves pointers
 * to them in the MarkData. Where an icon and a dot are both made, the icon comes first, because
 * the dot may take its place from it. SetUp needs an icon that already stands in its place, since
 * it measures the stick from there.
 */
#include "game/markers/scene/SpriteMarkerFabric.h"

#include "engine/container/Service.h"
#include "engine/render/Material.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/places/PointOnLayer.h"
#include "game/markers/scene/DotMarker.h"
#include "game/markers/scene/MarkData.h"
#include "game/markers/scene/MarkerSettings.h"
#include "game/markers/scene/MarkerSettingsData.h"
#include "game/markers/scene/SpriteMarker.h"
#include "game/markers/scene/WinkFabric.h"
#include "game/markers/scene/WinkMakerData.h"
#include "game/markers/stations/StationSequenceMarker.h"

namespace markers {

using engine::Vector3;

namespace {

constexpr const char* DefaultIcon = "UIicon_action_02";

// Zero or less counts as no distance told, and gives 4 m.
float DistanceOf(const MarkerSettings& settings) { return settings.Distance > 0 ? settings.Distance : WinkFabric::MIN; }

// Only x and z of the point matter: the search starts at a height of 100, whatever the point's own
// y is. It may find nothing, and the callers each have their own answer to that.
std::optional<Vector3> GroundBelow(const engine::Physics& physics, Vector3 point, engine::Layers mask) {
    constexpr float high = 100;
    return actions::PointOnLayer::Get(physics, {point.x, high, point.z}, mask);
}

}  // namespace

// --- The kinds ---

void SpriteMarkerFabric::Create(const WinkMakerData& data, const MarkerSettings& settings, MarkData& marker) {
    const Vector3 pivot = PivotOf(data);
    const float distance = DistanceOf(settings);
    auto& icon = Make(_spriteMarker, *data.Parent, pivot, 1, settings.IsOn);
    // Icon and dot share the range between them: with no distance told, the icon is for 0 to 4 m
    // and the dot for 4 to 10 m.
    icon.SetDistance(distance, 0);
    if (data.IsNotAbowe) icon.SetMaterial(_resources.Get<engine::Material>(_settings.Transparent));
    SetUp(icon, data, settings);

    // With a stick the dot marks its foot; without one it takes the icon's pivot position, so the
    // icon must exist by now.
    auto& dot = Make(_dotMarker, *data.Parent, data.IsStickOn ? pivot : icon.GetPivotPosition(), 0.2f, settings.IsOn);
    dot.SetThrough(!data.IsNotAbowe);
    dot.SetDistance(WinkFabric::MAX, distance);
    marker.Icon = &icon, marker.Dot = &dot;
}

void SpriteMarkerFabric::CreateStation(const WinkMakerData& data, const MarkerSettings& settings, MarkData& marker) {
    StationMarker& icon = CreateSign(GetPrefab(settings.StationKind), data, settings);
    // Without a stick the dot sits 0.15 m over the sign's pivot position. It hangs on Parent even
    // when the sign itself is carried by Anchor.
    const Vector3 place =
        data.IsStickOn ? icon.GetTransform().Position() : icon.GetPivotPosition() + Vector3{0, 0.15f, 0};
    auto& dot = Make(_dotMarker, *data.Parent, place, 0.1f, settings.IsOn);
    dot.RimEnable(false);
    dot.SetDistance(WinkFabric::MIN, 0);
    marker.Icon = &icon, marker.Dot = &dot;
}
void SpriteMarkerFabric::CreateTurret(const WinkMakerData& data, const MarkerSettings& settings, MarkData& marker) {
    marker.Icon = &CreateSign(_stationMarker, data, settings);
}

void SpriteMarkerFabric::CreateDot(const WinkMakerData& data, const MarkerSettings& settings, MarkData& marker,
                                   bool withPure) {
    const Vector3 pivot = PivotOf(data);
    auto make = [&](bool on) -> DotListenMarker& {
        auto& dot = Make(_dotListenMarker, *data.Parent, pivot, 0.2f, on);
        dot.SetScaling(true);
        return dot;
    };
    DotListenMarker& tapped = make(settings.IsOn);
    tapped.SetThrough(!data.IsNotAbowe);
    tapped.SetDistance(DistanceOf(settings), settings.MinDistance);
    tapped.Listen(settings.OnClick);
    // With nothing to call, the dot must not catch taps, so it loses its collider.
    if (!settings.OnClick) tapped.SeOffCollider();
    marker.DotListen = &tapped;
    if (!withPure) return;
    // The second dot is made switched on, even when settings.IsOn is false. It has no collider, so
    // it can't take a tap meant for the first, and it gives way nearer than 1.3 m.
    DotListenMarker& pure = make(true);
    pure.SeOffCollider();
    pure.SetThrough(true);
    pure.SetDistance(DotListenMarker::DISTANCE, 1.3f);
    marker.Dot = &pure;
}

// --- What they share ---

template <class View>
View& SpriteMarkerFabric::Make(const View& look, engine::Transform& parent, Vector3 at, float scale, bool on) {
    View& view = engine::Instantiate(_container, look, {.Parent = &parent.Object(), .Position = at});
    const Vector3 around = parent.Scale();
    // Dividing by the parent's scale cancels it, axis by axis: under a parent scaled by 2, a dot
    // of 0.2 gets a local scale of 0.1 and keeps its size in the world. No axis of the parent's
    // scale may be zero.
    view.GetTransform().SetLocalScale({scale / around.x, scale / around.y, scale / around.z});
    if (!on) view.ChangeOn(false);
    return view;
}

StationMarker& SpriteMarkerFabric::CreateSign(const StationMarker& look, const WinkMakerData& data,
                                              const MarkerSettings& settings) {
    // The anchor only changes what carries the sign; where it stands still comes from the pivot.
    // Make gets 1, as the sign applies data.Scale itself below.
    StationMarker& sign = Make(look, data.Anchor ? *data.Anchor : *data.Parent, PivotOf(data), 1, settings.IsOn);
    sign.SetDistance(DistanceOf(settings), 0);
    sign.SetColor(settings.IconColor);
    sign.SetScale(data.Scale);
    SetUp(sign, data, settings);
    return sign;
}
const StationMarker& SpriteMarkerFabric::GetPrefab(const std::string& stationKind) const {
    if (stationKind == "Sequence") return _stationSequenceMarker;
    if (stationKind == "Drop") return _dropContainerMarker;
    // An empty or unknown kind ends here too, with the plain sign.
    return _stationMarker;
}

void SpriteMarkerFabric::SetUp(AbstractListenMarker& icon, const WinkMakerData& data, const MarkerSettings& settings) {
    icon.SetIcon(settings.Icon.empty() ? DefaultIcon : settings.Icon);
    icon.Listen(settings.OnClick);
    float stick = data.Height;
    if (data.AnchorHeight) {
        const Vector3 pivot = icon.GetTransform().Position();
        const auto ground = data.LayerPoint ? data.LayerPoint : GroundBelow(_physics, pivot, data.Layer);
        // The stick makes up what the pivot lacks to reach the wanted height over the ground. With
        // the ground at 2, an anchor height of 1.5 and the pivot at 2.5, it is 2 + 1.5 - 2.5 = 1 m
        // long. A known LayerPoint saves the search, and if no ground is found, its height counts
        // as 0.
        stick = (ground ? ground->y : 0) + *data.AnchorHeight - pivot.y;
    }
    icon.SetStickLength(stick, data.OnMinHeightStick);
    if (!data.IsStickOn) icon.SetStick(false);
}

Vector3 SpriteMarkerFabric::PivotOf(const WinkMakerData& data) const {
    if (!data.IsCastToGetPivot) return data.Pivot;
    // Over no ground the marker stays at the pivot itself.
    return GroundBelow(_physics, data.Pivot, data.Layer).value_or(data.Pivot);
}

}  // namespace markers

SERVICE(markers::SpriteMarkerFabric)
