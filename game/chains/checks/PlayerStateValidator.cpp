/*
 * Gathers from several managers whether the player is too busy for something new and whether he
 * has a thing. Only the cutscene is tracked here, by a flag that signals set and clear; the rest
 * is asked anew at each call.
 */
#include "game/chains/checks/PlayerStateValidator.h"

#include "engine/container/Service.h"
#include "game/app/save/PlayerManager.h"
#include "game/assembly/interactions/Build.h"
#include "game/chains/checks/PlayerFightChecker.h"
#include "game/chains/guides/ShowFingersManager.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/craft/crafting/IncreasingIngredientsManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/world/places/MapLocationSignals.h"

#include <algorithm>

namespace chains {

PlayerStateValidator::PlayerStateValidator(PlayerStateValidatorNeeds needs) : PlayerStateValidatorNeeds(needs) {
    _timelineStart.Listen(this, [this](const std::string&) { _isTimelinePlaying = true; });
    _timelineEnd.Listen(this, [this](const std::string&) { _isTimelinePlaying = false; });
    // Should no end come for a timeline whose place is destroyed, the flag would stay on and keep
    // IsBusy true.
    _locationDestroyed.Listen(this, [this](const std::string&) { _isTimelinePlaying = false; });  // with its cutscenes
}

bool PlayerStateValidator::IsBusy() const {
    // Asks for danger and not for IsInFight, so that the monster alone makes him busy too.
    return _player.IsDead() || *_fight.IsInDanger() || _isTimelinePlaying || _build.IsUse() || _fingers.HoldsPlayer();
}

bool PlayerStateValidator::HasItem(const std::string& uid) const {
    return _backpacks.GetInventoryWithBags().Contains(uid);
}
bool PlayerStateValidator::HasTool(const std::string& uid) const {
    return HasItem(uid) || craft::IncreasingIngredientsManager::Count(uid) > 0 ||
           std::ranges::any_of(_backpacks.GetBeltStorage().Cells(),
                               [&](const items::Cell& cell) { return cell.Contains(uid); });
}
bool PlayerStateValidator::HasItem(items::ThingGroup group) const {
    for (const items::Cell& cell : _backpacks.GetInventoryWithBags().Cells())
        if (cell.Thing && cell.Thing->Group == group) return true;
    return false;
}

}  // namespace chains

SERVICE(chains::PlayerStateValidator)
