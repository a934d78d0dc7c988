#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/core/IEnemyDropContainer.h"

namespace app {
struct CloseDropContainer;
}
namespace loot {
class DropContainerManager;
}
namespace world {
struct ILocationInteractionsProxy;
}

namespace enemies {

// The loot of a dead enemy. The player reaches it by the colliders of its object, until it is empty.
class IndependentEnemyDropContainer final : public engine::Component, public IEnemyDropContainer {
public:
    void Inject(loot::DropContainerManager& containers, world::ILocationInteractionsProxy& interactions,
                app::CloseDropContainer& onClose);
    void Create(const std::string& containerUid) override;  // nothing without a uid

private:
    void Reach(bool on);  // whether he can open it
    loot::DropContainerManager* _containers = nullptr;
    world::ILocationInteractionsProxy* _interactions = nullptr;
};

}  // namespace enemies
