/*
 * Declares the signals by which markers, stations and the things under the crosshair are
 * announced, so that sender and listener need only share these types.
 */
#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace building {
// Without a stated type its values are stored as int, which lets the signal below name it without
// its full definition.
enum class EBuildingType;
}
namespace engine {
class SceneObject;
}

namespace markers {

class Marker;

struct ListenMarker : engine::Signal<Marker&> {};
struct UnlistenMarker : engine::Signal<Marker&> {};
struct SelectMarkerHint : engine::Signal<std::string, bool> {};
struct DeselectAllMarkersHint : engine::Signal<> {};
struct StationClose : engine::Signal<> {};  // its window did

// Under the crosshair, or none.
struct BuildingVisibleNow : engine::Signal<building::EBuildingType, engine::SceneObject*> {};
struct StationVisibleNow : engine::Signal<engine::SceneObject*> {};
struct TurretVisibleNow : engine::Signal<engine::SceneObject*> {};

}  // namespace markers
