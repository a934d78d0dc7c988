#include "game/quests/scenery/FinderInteractionObjects.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/loot/areas/InteractionObjectComponent.h"
#include "game/quests/scenery/QuestScenery.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

namespace quests {

FinderInteractionObjects::FinderInteractionObjects(world::MapLocationCreated& created,
                                                   world::DownToSurface& downToSurface) {
    created.Listen(this, &FinderInteractionObjects::OnArrive);
    downToSurface.Listen(this, &FinderInteractionObjects::OnArrive);
}
void FinderInteractionObjects::OnArrive(const std::string&, engine::SceneObject& root) {
    _place = &root;
    for (const std::string& uid : _awaited) Switch(uid, true);
}
void FinderInteractionObjects::SetMarkerWait(const std::string& uid) {
    if (_awaited.insert(uid).second) Switch(uid, true);
}
void FinderInteractionObjects::RemoveMarkerWait(const std::string& uid) {
    if (_awaited.erase(uid)) Switch(uid, false);
}

void FinderInteractionObjects::Switch(const std::string& uid, bool on) const {
    if (!_place) return;
    for (auto* each : _place->GetAllBelow<loot::InteractionObjectComponent>(engine::Inactive::Include))
        if (each->Uid == uid) each->Object().SetActive(on);
    for (auto* smoke : _place->GetAllBelow<TutorialSmoke>())
        if (smoke->Uid == uid) smoke->Show(on);
}

}  // namespace quests

SERVICE(quests::FinderInteractionObjects)
