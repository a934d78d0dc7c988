#pragma once
#include "engine/core/Global.h"
#include "game/offers/perks/PerkNames.h"

#include <string>

namespace offers {

// The perk of which the story gives the player a level just now, and the step that does so.
struct FreePerksService {
    static inline engine::Global<PerkNames> FreePerk{PerkNames::NotDefined, engine::Renew::WithScene};
    static inline engine::Global<std::string> Step{{}, engine::Renew::WithScene};
};

}  // namespace offers
