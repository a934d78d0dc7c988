/*
 * Runs a chain in which each step starts the next by callback: Show sends the player to the
 * ladder's place, Look turns him to its watch place, and Climb switches the automatic ladder on
 * for one second.
 */
#include "game/world/places/AutoLadderManager.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/MoveSignals.h"
#include "game/actions/body/MovementController.h"
#include "game/actions/body/StealthManager.h"
#include "game/world/places/MapLocationLadder.h"

namespace world {

void AutoLadderManager::Show(MapLocationLadder& ladder) {
    // Look uses the watch place without a check of its own, so both are required here.
    if (!ladder.AutoMovePlace || !ladder.AutoMoveWatchPlace)
        return engine::LogError("на какой то вышке не указаны AutoMovePlaces");
    _ladder = &ladder;
    _autoMove.Fire(ladder.AutoMovePlace.Get(), 0.4f, 0.1f, {this, &AutoLadderManager::Look});
}
void AutoLadderManager::Look() {
    if (!_ladder) return;  // its place is gone
    _playerStopLookAt.Fire();
    _playerLookAt.Fire(_ladder->AutoMoveWatchPlace->Position(), 1, {this, &AutoLadderManager::Climb});
}
void AutoLadderManager::Climb() {
    if (actions::StealthManager::IsStealth) _stealth.Set(false);
    _movement.EnableAutoLadder(true);
    // Counted in real time, not game time.
    _later.In(
        this, 1, [this] { _movement.EnableAutoLadder(false); }, engine::Timing::Real);
}

}  // namespace world

SERVICE(world::AutoLadderManager)
