#pragma once
#include "engine/container/Container.h"

#include <vector>

namespace engine {
class SceneObject;
}

namespace offers {

// The lucky cards that lie in a place. There are none yet.
class PerkCardsFabric final : public engine::Implements<> {
public:
    const std::vector<engine::Ref<engine::SceneObject>>& Perks() const { return _perks; }

private:
    std::vector<engine::Ref<engine::SceneObject>> _perks;
};

}  // namespace offers
