/*
 * Has the container identify the cell and only then fires ItemsRefresh, so that listeners find the
 * result. The place makes no difference.
 */
#include "game/npc/artefacts/BuyDefineManager.h"

#include "engine/container/Service.h"
#include "game/items/giving/GivingSignals.h"
#include "game/npc/artefacts/IArtefactsContainer.h"

namespace npc {

void BuyDefineManager::Define(items::Cell& cell, ArtefactOperationPlace /*place*/) {
    _artefacts.DefineArtifact(cell);
    _itemsRefresh.Fire();
}

}  // namespace npc

STAND_IN(npc::BuyDefineManager)
