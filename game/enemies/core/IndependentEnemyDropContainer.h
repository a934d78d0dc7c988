#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/core/IEnemyDropContainer.h"

namespace loot {
class DropContainerManager;
}
namespace world {
struct ILocationInteractionsProxy;
}

namespace enemies {

// On an enemy, with a collider: there lies what the dead one leaves.
class IndependentEnemyDropContainer final : public engine::Component, public IEnemyDropContainer {
public:
    void Inject(loot::DropContainerManager& containers, world::ILocationInteractionsProxy& interactions) {
        _containers = &containers, _interactions = &interactions;
    }
    void Create(const std::string& containerUid) override;  // nothing without a uid

private:
    loot::DropContainerManager* _containers = nullptr;
    world::ILocationInteractionsProxy* _interactions = nullptr;
};

}  // namespace enemies
