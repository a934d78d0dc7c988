#pragma once
#include "engine/core/Signal.h"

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

// What has come under the crosshair; null when it has left.
struct BuildingVisibleNow : engine::Signal<building::EBuildingType, engine::SceneObject*> {};
struct StationVisibleNow : engine::Signal<engine::SceneObject*> {};
struct TurretVisibleNow : engine::Signal<engine::SceneObject*> {};

}  // namespace markers
