#include "game/player/hits/HudDamageManager.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/Movement.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/ui/widgets/Widgets.h"

namespace player {
namespace {

engine::Vector3 Flat(engine::Vector3 way) { return {way.x, 0, way.z}; }

}  // namespace

void UIZoneDamage::Inject(actions::Movement* player, actions::ArmsDrawer* arms) {
    _player = player;
    _armsDrawer = arms;
}

void UIZoneDamage::Act(float amount, engine::Vector3 source) {
    _point = source;
    LookAtSource();
    ShowAnimation();
    _zone->Act(amount);
}

void UIZoneDamage::LookAtSource() {
    if (!_player) return;
    _forward = Flat(_player->GetTransform().Forward());
    _direction = Flat(_point - _player->Position());
}

void UIZoneDamage::ShowAnimation() const {
    if (!_armsDrawer) return;
    float angle = engine::Angle(_forward, _direction);
    if (angle > 90) angle -= 90;
    const bool isLeft = _direction.x * _forward.z - _direction.z * _forward.x < 0;
    _armsDrawer->ShowGetHit(isLeft ? -angle : angle);
}

void UIZoneDamage::Update() {
    if (!_zone->IsVisible()) return;
    LookAtSource();
    _rotator->SetLocalEulerAngles({0, 0, -engine::SignedAngle(_forward, _direction, {0, 1, 0})});
}

void UIHudDamagePanel::OnDamage() { _damageScreen->Fire("Pulse"); }
void UIHudDamagePanel::ShowAlmostDead(bool on) { _damageScreen->Set("Almost", on); }

void HudDamageManager::Listen() {
    if (!_view) return;
    _listening.Clear();
    _listening += _onDamage.Listen(this, [this](bool, const std::string&, int amount) {
        if (amount > 0) _view->OnDamage();  // a short fall costs him nothing
    });
    _listening += _onZoneDamage.Listen(this, [this](const std::string&, int amount, engine::Vector3 source) {
        _view->OnDamageZone(static_cast<float>(amount), source);
    });
    _listening += _die.Listen(this, [this](const std::string&) { OnDie(); });
    _listening += _characteristicChanged.Listen(this, &HudDamageManager::OnCharacteristicChanged);
    // He may have eaten in the backpack, and be better now.
    _view->ShowAlmostDead(_health.GetCurrent() * 100 < _health.GetMax() * 21);
}

void HudDamageManager::OnDie() {
    _view->OnDamage();
    _view->OnDamageZone(0, {});
}
void HudDamageManager::OnCharacteristicChanged(const std::string& event) {
    if (event == "Health.almost.on") _view->ShowAlmostDead(true);
    if (event == "Health.almost.off") _view->ShowAlmostDead(false);
}

}  // namespace player

COMPONENT(player::UIZoneDamage)
COMPONENT(player::UIHudDamagePanel)
SERVICE(player::HudDamageManager)
