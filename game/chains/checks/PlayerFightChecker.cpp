/*
 * Keeps the ids of the enemies that are after the player and a flag for the monster, and derives
 * from both one value that others can watch. The constructor only subscribes; afterwards a handler
 * that changes the set or the flag calls Tell, which works the value out anew. Going up to the
 * raft, a recall or the end of a location empties the set at once, without waiting for each enemy
 * to lose him.
 */
#include "game/chains/checks/PlayerFightChecker.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/targets/IEnemyTarget.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/enemies/detection/DetectionSignals.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/recall/RecallSignals.h"
#include "game/world/zones/ZoneSignals.h"

namespace chains {
namespace {

bool IsPlayer(const creatures::IEnemyTarget* target) {
    return target && target->MyType() == creatures::EnemyTargetType::Player;
}

}  // namespace

PlayerFightChecker::PlayerFightChecker(PlayerFightCheckerNeeds needs) {
    using creatures::IEnemyModel, creatures::IEnemyTarget;
    needs._detect.Listen(this, [this](IEnemyModel&, const IEnemyTarget* target, int enemy, const std::string&) {
        // An enemy that detects him twice is in the set once, so a single loss removes it.
        if (IsPlayer(target)) _agredEnemies.insert(enemy), Tell();
    });
    needs._lose.Listen(this, [this](IEnemyModel&, const IEnemyTarget* target, int enemy, const std::string&) {
        // A loss without a target counts as losing the player; erasing an id that isn't there does
        // nothing.
        if (!target || IsPlayer(target)) _agredEnemies.erase(enemy), Tell();
    });
    const auto isGone = [this](IEnemyModel&, const engine::SceneObject& enemy) {
        _agredEnemies.erase(enemy.Id()), Tell();
    };
    needs._dyed.Listen(this, isGone);
    needs._despawned.Listen(this, isGone);

    const auto isMonsterThere = [this](bool is) { return [this, is](auto&&...) { _isMonsterAttacks = is, Tell(); }; };
    needs._monsterSummon.Listen(this, isMonsterThere(true));
    needs._monsterUnSummon.Listen(this, isMonsterThere(false));
    needs._monsterDead.Listen(this, isMonsterThere(false));

    // The monster's flag stays as it is here, for it follows signals of its own.
    const auto leave = [this] { _agredEnemies.clear(), Tell(); };
    needs._upToRaft.Listen(this, [leave](const std::string&) { leave(); });
    needs._useRecall.Listen(this, [leave](bool) { leave(); });
    needs._locationDestroyed.Listen(this, [this, leave](const std::string&) {
        _isMonsterAttacks = false;  // it goes with its place
        leave();
    });
}

}  // namespace chains

SERVICE(chains::PlayerFightChecker)
