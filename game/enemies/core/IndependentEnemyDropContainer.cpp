#include "game/enemies/core/IndependentEnemyDropContainer.h"

#include "engine/physics/Colliders.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/enemies/core/IndependentEnemyContainer.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/markers/scene/WinkMarkerComponent.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/world/places/LocationInteractionObject.h"

namespace enemies {

void IndependentEnemyDropContainer::Inject(loot::DropContainerManager& containers,
                                           world::ILocationInteractionsProxy& interactions,
                                           app::CloseDropContainer& onClose) {
    _containers = &containers, _interactions = &interactions;
    onClose.Listen(this, [this](engine::SceneObject* object, const loot::Container& held) {
        if (object != &Object() || !held.IsEmpty()) return;
        Reach(false);
        Object().Get<loot::DropContainerComponent>()->LocationInteractionObject->FireDestroy();
    });
}

void IndependentEnemyDropContainer::Reach(bool on) {
    for (auto* part : Object().GetAll<engine::Collider>()) {
        part->SetEnabled(on);
        part->SetTrigger(true);
    }
}

void IndependentEnemyDropContainer::Create(const std::string& containerUid) {
    if (containerUid.empty()) return;
    Reach(true);
    Object().SetTag("DropContainer");
    Object().SetLayer("DropContainer");

    auto& container = Object().GetOrAdd<loot::DropContainerComponent>();
    container.Uid = containerUid;
    container.Init();
    const engine::SceneObject* body = &Object();  // all of it shines, not only what he reaches
    while (body->Parent() && !body->Parent()->Get<IndependentEnemyContainer>()) body = body->Parent();
    Object().GetOrAdd<markers::WinkMarkerComponent>().SetSkins(body->GetAllBelow<engine::SkinnedRenderer>());
    _containers->CreateContainer(container, true);
    container.LocationInteractionObject->SetMapMarkerType(world::MapMarkerType::Container);
    container.LocationInteractionObject->SetUid("CorpseNpc");
    _interactions->Add(*container.LocationInteractionObject, true);
}

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyDropContainer)
