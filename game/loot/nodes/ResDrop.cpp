#include "game/loot/nodes/ResDrop.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/nodes/IdolComponentMarker.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/loot/treasures/TreasureComponentMarker.h"
#include "game/offers/idols/IdolResHit.h"
#include "game/offers/perks/PerkCardComponent.h"

namespace loot {

ResDrop::ResDrop(ResDropNeeds needs) : ResDropNeeds(needs) { _abstractResHit.Listen(this, &ResDrop::Click); }

void ResDrop::Click(AbstractResComponentMarker& marker, int quantity) {
    if (auto* node = dynamic_cast<ResComponentMarker*>(&marker))
        _resHit.Fire(*node, quantity);
    else if (auto* thing = dynamic_cast<FreeResComponentMarker*>(&marker))
        _freeResHit.Fire(*thing, quantity);
    else
        TakeRarity(marker);
}
bool ResDrop::TakeRarity(AbstractResComponentMarker& marker) {
    if (dynamic_cast<offers::PerkCardComponent*>(&marker))
        _perkResHit.Fire(marker.Object());
    else if (auto* treasure = dynamic_cast<TreasureComponentMarker*>(&marker))
        _treasureResHit.Fire(*treasure);
    else if (auto* idol = dynamic_cast<IdolComponentMarker*>(&marker))
        _idolResHit.Fire(*idol);
    else
        return false;
    return true;
}

}  // namespace loot

SERVICE(loot::ResDrop)
