/*
 * Decides by the kind of an item alone whether it counts as an artefact; neither its uid nor its
 * state plays a part.
 */
#include "game/npc/artefacts/ArtefactsFromTables.h"

#include "engine/container/Service.h"

namespace npc {

bool ArtefactsFromTables::IsArtefact(const items::Item& item) {
    using enum items::ThingClass;
    switch (item.Kind) {
        case Weapon:
        case Hat:
        case Cape:
        case Pants:
        case Boots:
        case LongrangedWeapon:
            return true;
        // A kind added to ThingClass is no artefact until it is listed above.
        default:
            return false;
    }
}

}  // namespace npc

STAND_IN(npc::ArtefactsFromTables)
