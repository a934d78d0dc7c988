#pragma once
#include "engine/scene/Component.h"

namespace loot {

// A copy of a node's hidden part, where that lies but beside the node: it stays when the node goes, and goes with the
// place.
engine::SceneObject* ShowRemains(const engine::Component& node, const engine::SceneObject* part);

}  // namespace loot
