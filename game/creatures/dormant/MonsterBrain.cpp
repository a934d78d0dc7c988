#include "game/creatures/dormant/MonsterBrain.h"

#include "engine/physics/Character.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/creatures/components/IMortal.h"
#include "game/creatures/monster/MonsterAnimatorManager.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/targets/IEnemyTargetsManager.h"

#include <algorithm>

namespace creatures {

using engine::Vector3;

// --- Its legs ---

void MoverMonster::Initialize(IMoveController& controller, float speed) {
    _controller = &controller, _speed = speed;
    _locator = dynamic_cast<ILocatorController*>(&controller);
    _digController = dynamic_cast<IDigController*>(&controller);
}
void MoverMonster::SetMotion(bool inMove) {
    if (inMove != std::exchange(_isInMove, inMove)) _controller->SetInMove(inMove);
}
void MoverMonster::SetPoint(Vector3 point) {
    if (point == _point) return;
    _point = point;
    _isNewPoint = true;
    SetMotion(true);
}
void MoverMonster::SetPause(bool isPause) {
    _isPause = isPause;
    if (isPause && _isInMove) SetMotion(false);
}

void MoverMonster::LateUpdate() {
    constexpr Vector3 fall{0, -9.8f, 0};
    constexpr float stuck = 0.02f;  // of a second's way, in a frame
    if (!_controller) return;
    _controller->CheckMoveActity();
    engine::Character& body = *engine::Ref<engine::Character>(Get<engine::Character>());
    const float seconds = GetWorld().GetClock().Delta();
    if (_isPause || !_isInMove || !body.Enabled()) return void(body.Move(fall * seconds));

    const Vector3 at = GetTransform().Position(), way = _point - at;
    const float gained = std::exchange(_distance, way.Length()) - way.Length();
    if (!std::exchange(_isNewPoint, false) && gained < _speed * stuck && seconds > 0 && _digController)
        return _digController->DigIn();
    SetMotion(_distance >= _minDistance);
    if (!_isInMove) return;
    GetTransform().LookAt({_point.x, at.y, _point.z});
    const float speed = _locator && _locator->Locate() ? _speed * 2 : _speed;
    body.Move((way.Normalized() * speed + fall) * seconds);
    _controller->SetSpeed(_pace.Measure(GetTransform().Position(), seconds));
}
void MoverMonster::StartDig() {
    GetTransform().SetPosition(_point);
    if (_digController) _digController->DigOut();
}

// --- Its ears ---

bool MonsterLocator::CheckTarget(const IEnemyTarget& target) const {
    constexpr float height = 1;
    const Vector3 place = target.GetPosition();
    const engine::Hit below = _physics->Ray({place, -Vector3::Up()}, {.Length = height, .Mask = {"Default"}});
    return below && below.Object()->Tag() == "Sand" && Distance(place, GetTransform().Position()) > _stopDistance;
}
void MonsterLocator::Locate() {
    const auto targets = _targets->GetAll();
    const auto found = std::ranges::find_if(targets, [this](const IEnemyTarget* each) { return CheckTarget(*each); });
    _locatorController->SetLocate(found != targets.end());
    if (found != targets.end()) _locatorController->SetLocateTarget(**found);
}

// --- Its mind ---

MonsterBrain::MonsterBrain(engine::SceneObject& body, std::shared_ptr<EnemyModel> model, engine::Random& random)
    : SmallBrain(body, std::move(model), std::make_unique<MonsterAnimatorManager>(body, random)) {
    _attacker.Initialize(*this, *_animator, *_model, 1, true);
    _attacker.SetEnable(false);
    _locator->InitializeLocator(*this, _model->PlayerDetectionRadius);
    _locator->SetPause(false);
}
bool MonsterBrain::HoldsMover(engine::AnimatorId state) const {
    constexpr const char* standing[] = {"Attack", "Get hit", "Bite", "GetHit", "Born"};
    return std::ranges::any_of(standing, [state](const char* name) { return state == engine::AnimatorId(name); });
}
bool MonsterBrain::Damage(float damage) {
    constexpr float hurt = 50;
    if (!Alive()) return false;
    const bool isKilled = SmallBrain::Damage(damage);
    _locator->InitializeLocator(*this, hurt);
    return isKilled;
}
void MonsterBrain::DigIn() {
    static_cast<MonsterAnimatorManager&>(*_animator).Burrow();
    if (auto* legs = _body.Get<MoverMonster>()) legs->StartDig();
}
void MonsterBrain::DigOut() { static_cast<MonsterAnimatorManager&>(*_animator).Unburrow(); }

}  // namespace creatures

COMPONENT(creatures::MoverMonster)
COMPONENT(creatures::MonsterLocator)
