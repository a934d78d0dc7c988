#pragma once
#include "engine/core/Signal.h"

namespace engine {
class SceneObject;
}

namespace worldmap {

struct AddedQuestMarker : engine::Signal<engine::SceneObject&> {};  // the player follows a quest there
struct RemovedQuestMarker : engine::Signal<> {};

}  // namespace worldmap
