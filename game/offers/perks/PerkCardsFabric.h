#pragma once
#include "engine/container/Requests.h"

#include <vector>

namespace engine {
class SceneObject;
}
namespace markers {
class SceneMarkerSystem;
}

namespace offers {

class PerkCardComponent;

// The lucky cards that lie in a place. Only these can be taken, each once.
class PerkCardsFabric final : public engine::Implements<> {
public:
    explicit PerkCardsFabric(engine::Lazy<markers::SceneMarkerSystem> markers) : _markers(std::move(markers)) {}
    const std::vector<engine::Ref<engine::SceneObject>>& Perks() const { return _perks; }
    void Show(const std::vector<PerkCardComponent*>& places);  // in place of those before
    bool RemovePerk(engine::SceneObject& card);                // false when it is none of them

private:
    engine::Lazy<markers::SceneMarkerSystem> _markers;
    std::vector<engine::Ref<engine::SceneObject>> _perks;
};

}  // namespace offers
