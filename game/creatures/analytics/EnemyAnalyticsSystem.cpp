#include "game/creatures/analytics/EnemyAnalyticsSystem.h"

#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/weapons/DamageManager.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/targets/IEnemyTarget.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/enemies/detection/DetectionSignals.h"

namespace creatures {

EnemyAnalyticsSystem::EnemyAnalyticsSystem(EnemyAnalyticsNeeds needs) : EnemyAnalyticsNeeds(needs) {
    _summon.Listen(this, [this](const EnemyModel& model) { _analytics.SendEnemySpawn(model.Uid, model.Level); });
    _unSummon.Listen(this, [this](const EnemyModel& model, const std::string& reason) {
        _analytics.SendEnemyDeSpawn(model.Uid, model.Level, reason);
    });
    const auto tell = [this](void (ads::AnalyticsRaft::*send)(const std::string&, int, const std::string&)) {
        return [this, send](const IEnemyModel& enemy, const IEnemyTarget* target, int, const std::string& reason) {
            if (target && enemy.Model())
                (_analytics.*send)(enemy.Model()->Uid, enemy.Model()->Level, engine::ToText(target->MyType()) + reason);
        };
    };
    _detect.Listen(this, tell(&ads::AnalyticsRaft::SendEnemyAgred));
    _lose.Listen(this, tell(&ads::AnalyticsRaft::SendEnemyDisAgred));
    _enemyDyed.Listen(this, [this](const IEnemyModel& enemy, const engine::SceneObject& body) {
        if (enemy.Model()) SendDead(*enemy.Model(), body);
    });
    _monsterDead.Listen(this,
                        [this](const EnemyModel& model, const engine::SceneObject* body) { SendDead(model, *body); });
}

void EnemyAnalyticsSystem::SendDead(const EnemyModel& model, const engine::SceneObject& body) {
    const actions::DamageValue* last = _damages.GetLastDamageFor(body.Id());
    _analytics.SendEnemyDead(model.Uid, model.Level, last ? last->Source : "unknown");
}

class EnemyAnalyticsInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<EnemyAnalyticsSystem>().AtStart(); }
};

}  // namespace creatures

SERVICE(creatures::EnemyAnalyticsSystem)
INSTALLER_OF("Game", creatures::EnemyAnalyticsInstaller)
