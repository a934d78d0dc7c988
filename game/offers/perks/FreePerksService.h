#pragma once
#include "engine/core/Global.h"
#include "game/offers/perks/PerkNames.h"

namespace offers {

// The perk that the story lets the player learn for nothing just now.
struct FreePerksService {
    static inline engine::Global<PerkNames> FreePerk{PerkNames::NotDefined, engine::Renew::WithScene};
};

}  // namespace offers
