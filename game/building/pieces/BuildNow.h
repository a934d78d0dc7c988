#pragma once
// What happens to placed pieces.

#include "engine/core/Signal.h"

namespace engine {
class SceneObject;
}

namespace building {

struct NewBuildValue;

// A piece got its object: built, or back from the save.
struct BuildNow : engine::Signal<const NewBuildValue&, engine::SceneObject&> {};
struct MoveNow : engine::Signal<const NewBuildValue&> {};    // to the place that the value tells
struct RemoveNow : engine::Signal<const NewBuildValue&> {};  // while its object still stands

}  // namespace building
