#include "game/enemies/core/IndependentEnemyWeaponChanger.h"

#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/World.h"
#include "engine/time/Clock.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/EnemyWeaponChanger.h"

#include <limits>

namespace enemies {

void IndependentEnemyWeaponChanger::Init(const creatures::IEnemyModel& model, engine::Random& random) {
    _model = &model, _random = &random;
    const int charges = Model().GetFirstWeapon().Charges;
    _currentCharges = charges > 0 ? charges : std::numeric_limits<int>::max();
    ChangeWeaponToFirst();
}

const creatures::EnemyModel& IndependentEnemyWeaponChanger::Model() const { return *_model->Model(); }
const creatures::EnemyWeaponEntity& IndependentEnemyWeaponChanger::CurrentWeapon() const {
    return _isSecondWeaponNow ? Model().GetSecondWeapon() : Model().GetFirstWeapon();
}
bool IndependentEnemyWeaponChanger::IsNeedSecondWeapon() const {
    return Model().HasSecondWeapon() && (_currentCharges < 1 || _random->Int(0, 3) == 0);
}

void IndependentEnemyWeaponChanger::ChangeWeaponToFirst() {
    _isSecondWeaponNow = false;
    Show();
}
void IndependentEnemyWeaponChanger::ChangeWeaponToSecond() {
    _isSecondWeaponNow = true;
    Show();
    PlanReturn();
}
void IndependentEnemyWeaponChanger::Show() const {
    if (auto* shown = Object().GetBelow<EnemyWeaponChanger>()) shown->SetWeapon(CurrentWeapon().Prefab);
}
void IndependentEnemyWeaponChanger::PlanReturn() {
    constexpr double secondWeaponDuration = 8;
    if (_isSecondWeaponNow && _currentCharges > 0)
        _secondWeaponTime = GetWorld().GetClock().Game() + secondWeaponDuration;
}

void IndependentEnemyWeaponChanger::MeleeAttackNow() { PlanReturn(); }
void IndependentEnemyWeaponChanger::LongRangeAttackNow() {
    constexpr double shot = 1.2;  // it rings out first
    if (--_currentCharges <= 0) _emptyAt = GetWorld().GetClock().Game() + shot;
}
void IndependentEnemyWeaponChanger::Update() {
    const double now = GetWorld().GetClock().Game();
    if (_emptyAt != 0 && now > _emptyAt) {
        _onChangeState(RequestToChangeBanditState::NeedToChangeToSecondWeapon);  // in vain while he steps back
        if (_isSecondWeaponNow) _emptyAt = 0;
    }
    if (!_isSecondWeaponNow || _secondWeaponTime == 0 || now <= _secondWeaponTime) return;
    _secondWeaponTime = 0;
    _onChangeState(RequestToChangeBanditState::NeedToChangeToFirstWeapon);
}

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyWeaponChanger)
