#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace building {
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
struct StationClose : engine::Signal<> {};
struct BuildingVisibleNow : engine::Signal<building::EBuildingType, engine::SceneObject*> {};  // under the crosshair

}  // namespace markers
