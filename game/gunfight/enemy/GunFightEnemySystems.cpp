#include "game/gunfight/enemy/GunFightEnemySystems.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/gunfight/enemy/GunFightEnemyController.h"
#include "game/gunfight/enemy/GunFightEnemyControllerService.h"
#include "game/gunfight/frame/GunFightLoadManager.h"
#include "game/gunfight/frame/GunFightPause.h"
#include "game/gunfight/frame/GunFightSettings.h"
#include "game/gunfight/hud/FlyMessages.h"
#include "game/gunfight/player/GunFightMovePoint.h"
#include "game/gunfight/player/GunFightTrigger.h"
#include "game/gunfight/targets/GunFightTarget.h"

namespace gunfight {

// --- The level begins, and runs ---

void AGunFightEnemyInitSystem::Initialize() {
    const auto points = GetRoot().GetAllBelow<GunFightMovePoint>();
    const auto place = [&](const std::string& name, engine::Vector3& end) {
        for (auto* point : points)
            if (point->Object().Name() == name) return void(end = point->GetTransform().Position());
    };
    GunFightEnemyControllerService::Controllers controllers;
    for (auto* view : GetRoot().GetAllBelow<GunFightEnemyComponent>()) {
        if (auto* line = view->TargetLine.Get()) {
            place(line->StartTrackPoint(), line->StartPoint);
            place(line->EndTrackPoint(), line->EndPoint);
        }
        controllers.push_back(
            std::make_unique<GunFightEnemyController>(_data.GetByUid(view->ModelUid), *view, _target, _states));
    }
    _enemies.Init(std::move(controllers));
}
void AGunFightEnemyInitSystem::Tick() {
    for (auto& enemy : _enemies.All()) enemy->Tick(_clock.Delta());
}
void AGunFightEnemyInitSystem::Dispose() { _enemies.Clear(); }

void GunFightEnemyInitSystem::Initialize() {
    AGunFightEnemyInitSystem::Initialize();
    for (auto& enemy : _enemies.All())
        if (!enemy->View.EnableTriggerUid.empty()) enemy->View.Enable(false);
    _pause.IsPaused().OnChange(this, [this](bool paused) {
        for (auto& enemy : _enemies.All())
            if (enemy->View.Animator) enemy->View.Animator->Rest(paused);
    });
}
void GunFightEnemyInitSystem::Tick() {
    if (!_pause.IsPaused()) AGunFightEnemyInitSystem::Tick();
}
engine::SceneObject& GunFightEnemyInitSystem::GetRoot() const { return GunFightLoadManager::CurrentLocationRoot(); }

// --- The player comes by ---

GunFightEnemyActivationSystem::GunFightEnemyActivationSystem(GunFightEventSignal& events,
                                                             GunFightEnemyControllerService& enemies,
                                                             engine::Later& later)
    : _enemies(enemies), _later(later) {
    events.Listen(this, &GunFightEnemyActivationSystem::OnEvent);
}
void GunFightEnemyActivationSystem::OnEvent(GunFightTrigger& trigger) {
    if (trigger.Type != GunFightEventType::Enemy) return;
    using Enemy = GunFightEnemyComponent;
    // Waking up costs something: one a frame.
    const auto show = [this](auto& self, std::vector<GunFightEnemyController*> enemies) -> void {
        if (enemies.empty()) return;
        enemies.front()->View.Enable(true);
        enemies.erase(enemies.begin());
        if (!enemies.empty()) _later.In(this, 0, [self, enemies] { self(self, enemies); });
    };
    show(show, _enemies.GetByTriggerUid(&Enemy::EnableTriggerUid, trigger.Uid));
    for (auto* enemy : _enemies.GetByTriggerUid(&Enemy::ActivationTriggerUid, trigger.Uid)) enemy->Activate();
    for (auto* enemy : _enemies.GetByTriggerUid(&Enemy::DisableTriggerUid, trigger.Uid))
        if (!enemy->View.TargetLine) enemy->Disable();
}

// --- The player hits ---

GunFightEnemyReceiveDamageSystem::GunFightEnemyReceiveDamageSystem(GunFightTargetHitSignal& targetHit,
                                                                   GunFightEnemyReceiveDamageNeeds needs)
    : GunFightEnemyReceiveDamageNeeds(needs) {
    targetHit.Listen(this, &GunFightEnemyReceiveDamageSystem::OnHit);
}
void GunFightEnemyReceiveDamageSystem::OnHit(GunFightTarget& target) {
    const bool isHead = target.Type() == GunFightTargetType::EnemyHead;
    if (!isHead && target.Type() != GunFightTargetType::Enemy) return;
    GunFightEnemyController* enemy = _enemies.GetByViewName(target.TargetUid);
    if (!enemy || enemy->Model.IsDead()) return;

    const float damage = isHead ? enemy->Model.DefaultValue.MaxHealth + 1 : _settings.PlayerDamage();
    enemy->ReceiveDamage(damage);
    const auto* score = enemy->View.Score.Get();
    if (enemy->Model.IsDead() && score)
        return _scoreEvent.Fire(isHead ? score->KillInHeadEvent : score->KillEvent, enemy->View.Movement->Position());
    _flyMessage.Fire({GunFightFlyMessageType::Normal, "<color=#B40101>" + engine::ToText(damage) + "</color>",
                      target.GetTransform().Position()});
}

}  // namespace gunfight

SERVICE(gunfight::GunFightEnemyInitSystem)
SERVICE(gunfight::GunFightEnemyActivationSystem)
SERVICE(gunfight::GunFightEnemyReceiveDamageSystem)
