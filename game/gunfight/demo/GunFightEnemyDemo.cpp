/*
 * Leads one enemy by hand from a panel of buttons. Start ties each button below _buttons to the
 * operation that bears the button object's name; the direct orders then look the enemy up anew and
 * do nothing when he isn't found. Activate and ReceiveDamage go another way: they fire signals,
 * and whoever listens there responds.
 */
#include "game/gunfight/demo/GunFightEnemyDemo.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/gunfight/enemy/GunFightEnemyController.h"
#include "game/gunfight/enemy/GunFightEnemyControllerService.h"
#include "game/gunfight/player/GunFightTrigger.h"
#include "game/gunfight/targets/GunFightTarget.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace gunfight {

// Needs a GunFightEnemyDemoRoot in the scene, since what is found is dereferenced at once.
engine::SceneObject& GunFightEnemyDemoInitSystem::GetRoot() const {
    return _world.Find<GunFightEnemyDemoRoot>()->Object();
}

void GunFightEnemyDemoComponent::Inject(GunFightEnemyControllerService& enemies, GunFightEventSignal& events,
                                        GunFightTargetHitSignal& targetHit) {
    _enemies = &enemies, _events = &events, _targetHit = &targetHit;
}
void GunFightEnemyDemoComponent::Start() {
    // The name is read at the click, not here: a button object named "Hide" calls Hide, and one
    // renamed later calls by its new name.
    for (auto* button : _buttons->GetAllBelow<ui::UISimpleButton>())
        button->Listen({this, [this, button] { Object().Call(button->Object().Name()); }});
}

// Not kept between calls, so that no order goes to an enemy found earlier. The result may be null,
// and the callers check it.
GunFightEnemyController* GunFightEnemyDemoComponent::Enemy() const { return _enemies->GetByModelUid(_modelUid); }
void GunFightEnemyDemoComponent::Set(EGunFightEnemyStateType state) {
    if (auto* enemy = Enemy()) enemy->SetStateWithPreviousExit(state);
}

void GunFightEnemyDemoComponent::Activate() { _events->Fire(*_trigger); }
void GunFightEnemyDemoComponent::ReceiveDamage() {
    // Listeners get only the target, so the name has to be in it before the signal is fired. It
    // stays there afterwards.
    _target->TargetUid = _enemyName;
    _targetHit->Fire(*_target);
}
void GunFightEnemyDemoComponent::EnableOutline() {
    if (auto* enemy = Enemy()) enemy->EnableOutline(true);
}
void GunFightEnemyDemoComponent::DisableOutline() {
    if (auto* enemy = Enemy()) enemy->EnableOutline(false);
}
void GunFightEnemyDemoComponent::SetColor() {
    if (auto* enemy = Enemy(); enemy && enemy->View.Color) enemy->View.Color->SetColor(_color);
}
void GunFightEnemyDemoComponent::SwitchAutoControl() {
    if (auto* enemy = Enemy()) enemy->IsAutoControl = !enemy->IsAutoControl;
}

}  // namespace gunfight

COMPONENT(gunfight::GunFightEnemyDemoRoot)
COMPONENT(gunfight::GunFightDemoTarget)
COMPONENT(gunfight::GunFightEnemyDemoComponent)
SERVICE(gunfight::GunFightEnemyDemoInitSystem)
