#include "game/player/health/ArmorDamageReduction.h"

#include "engine/container/Service.h"
#include "game/items/artefacts/IPlayerParameters.h"

namespace player {

float ArmorDamageReduction::GetDamageReduction() const {
    return GetReduction(static_cast<float>(_playerParameters.GetFullArmor()));
}

}  // namespace player

SERVICE(player::ArmorDamageReduction)
