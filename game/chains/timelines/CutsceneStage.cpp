#include "game/chains/timelines/CutsceneStage.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/World.h"
#include "game/npc/spawning/NpcView.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/world/places/LocationInteractionObject.h"

#include <algorithm>
#include <utility>

namespace chains {

void CutsceneStage::Update() {
    for (auto* each : GetWorld().FindAll<npc::NpcView>()) {
        if (std::ranges::find(_people, each->Npc()) == _people.end()) continue;
        each->Object().SetActive(false);
        each->Lio().FireDestroy();
        _hidden.emplace_back(each);
    }
}
void CutsceneStage::OnDisable() {
    for (const auto& each : std::exchange(_hidden, {})) {
        if (!each) continue;
        each->Object().SetActive(true);
        _map->Add(each->Lio(), true);
    }
}

}  // namespace chains

COMPONENT(chains::CutsceneStage)
