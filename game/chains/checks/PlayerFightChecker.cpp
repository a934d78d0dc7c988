#include "game/chains/checks/PlayerFightChecker.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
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
        if (IsPlayer(target)) _agredEnemies.insert(enemy);
    });
    needs._lose.Listen(this, [this](IEnemyModel&, const IEnemyTarget* target, int enemy, const std::string&) {
        if (!target || IsPlayer(target)) _agredEnemies.erase(enemy);
    });
    const auto isGone = [this](IEnemyModel&, const engine::SceneObject& enemy) { _agredEnemies.erase(enemy.Id()); };
    needs._dyed.Listen(this, isGone);
    needs._despawned.Listen(this, isGone);
    needs._locationDestroyed.Listen(this, [this](const std::string&) { _agredEnemies.clear(); });
    needs._upToRaft.Listen(this, [this](const std::string&) { _agredEnemies.clear(); });
    needs._useRecall.Listen(this, [this](bool) { _agredEnemies.clear(); });
}

}  // namespace chains

SERVICE(chains::PlayerFightChecker)
