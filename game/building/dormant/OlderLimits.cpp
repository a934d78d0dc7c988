#include "game/building/dormant/OlderLimits.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/pieces/NewBuildSettings.h"

#include <cmath>

namespace building {

using enum NewConstructionTypes;

static bool IsOnGround() { return ExtendBuildManager::BuildKey != NewBuildKey::Raft_Island; }

bool MaxXZLimit::IsOk(engine::Vector3 position, const NewConstructionsValue& construction) {
    constexpr float cells = 10, middle = 2;
    if (IsOnGround() || (construction.Type != Floor && construction.Type != FloorHalf && construction.Type != Ladder))
        return true;
    const float reach = _settings.PlaceGrid * cells / 2;
    return std::abs(position.x - middle) <= reach && std::abs(position.z - middle) <= reach;
}

bool LaddersLimit::IsOk(engine::Vector3 position, const NewConstructionsValue& construction) {
    constexpr float deck = 0.1f;
    if (construction.Type == Ladder) return position.y <= deck;
    const bool isLadderOnWall =
        construction.Type == Wall && engine::Contains(engine::Lower(construction.Uid), "ladder");
    return !isLadderOnWall || position.y < -deck;
}

}  // namespace building

SERVICE(building::MaxXZLimit)
SERVICE(building::LaddersLimit)
