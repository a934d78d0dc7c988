#include "game/creatures/dormant/Brains.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/creatures/components/IMortal.h"
#include "game/creatures/dormant/Animators.h"
#include "game/creatures/dormant/Locators.h"
#include "game/creatures/dormant/WalkerRandom.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/targets/EnemyTargets.h"

#include <algorithm>

namespace creatures {
namespace {

constexpr float Wander = 5, Every = 10, Reaction = 1;  // metres; seconds

template <class T>
T& Need(const engine::SceneObject& body) {
    if (T* part = body.Get<T>()) return *part;
    throw std::invalid_argument(body.Name() + " lacks " + engine::Readable(typeid(T).name()));
}
template <std::size_t N>
bool IsOneOf(engine::AnimatorId state, const char* const (&names)[N]) {
    return std::ranges::any_of(names, [state](const char* name) { return state == engine::AnimatorId(name); });
}

}  // namespace

// --- What they share ---

SmallBrain::SmallBrain(engine::SceneObject& body, std::shared_ptr<EnemyModel> model,
                       std::unique_ptr<AnimatorManager> animator)
    : _body(body),
      _model(std::move(model)),
      _animator(std::move(animator)),
      _mortal(Need<IMortal>(body)),
      _mover(Need<IMover>(body)),
      _attacker(Need<IAttacker>(body)),
      _locator(body.Get<ILocator>()) {
    _mortal.Initialize(*_animator);
    _mortal.SetModel(_model);
    _mover.Initialize(*this, _model->MovementSpeed);
    if (auto* walker = body.Get<WalkerRandom>()) walker->Initialize(*this, Wander, Every);
}
SmallBrain::~SmallBrain() = default;

void SmallBrain::Destroy() { _mortal.Destroy(); }
void SmallBrain::SetPause(bool isPause) {
    _pause = isPause;
    _mover.SetPause(isPause);
    _animator->SetPause(isPause);
    _attacker.SetPause(isPause);
    if (_locator) _locator->SetPause(isPause);
}
bool SmallBrain::Damage(float damage) {
    if (!_alive) return false;
    _mover.SetPause(true);
    _alive = !_mortal.Damage(damage);
    return !_alive;
}

void SmallBrain::SetInMove(bool inMove) { _animator->SetMove(inMove); }
void SmallBrain::SetSpeed(float speed) { _animator->SetSpeed(speed); }
void SmallBrain::Climb(bool isClimbing, float direction) { _animator->Climb(isClimbing, direction); }
void SmallBrain::SetPoint(engine::Vector3 point) { _mover.SetPoint(point); }

bool SmallBrain::HoldsMover(engine::AnimatorId state) const { return IsOneOf(state, {"Attack", "Get hit"}); }
void SmallBrain::CheckMoveActity() {
    const engine::AnimatorId state = _body.Get<engine::Animator>()->State().Id;
    if (!_pause && state != std::exchange(_stateAnimator, state)) _mover.SetPause(HoldsMover(state));
}

void SmallBrain::SetLocate(bool isLocated) {
    if (isLocated == std::exchange(_locate, isLocated)) return;
    _attacker.SetEnable(isLocated);
    _animator->SetAlarm(isLocated);
    _mover.SetPause(isLocated);
}
void SmallBrain::SetLocateTarget(IEnemyTarget& target) {
    _attacker.SetTarget(&target);
    _mover.SetPoint(target.GetPosition());
}

// --- Spiders, and beasts like them ---

SpiderBrain::SpiderBrain(engine::SceneObject& body, std::shared_ptr<EnemyModel> model,
                         std::unique_ptr<AnimatorManager> animator)
    : SmallBrain(body, std::move(model), std::move(animator)) {
    _mover.SetPause(true);
    _attacker.Initialize(*this, *_animator, *_model, Reaction, true);
    _attacker.SetEnable(false);
    _locator->InitializeLocator(*this, _model->PlayerDetectionRadius);
    _locator->SetPause(false);
}
bool SpiderBrain::HoldsMover(engine::AnimatorId state) const {
    return IsOneOf(state, {"Attack", "Get hit", "Bite", "GetHit", "Born"});
}
bool SpiderBrain::Damage(float damage) {
    constexpr float hurt = 50;
    if (!_alive) return false;
    const bool isKilled = SmallBrain::Damage(damage);
    _locator->InitializeLocator(*this, hurt);
    return isKilled;
}

SpittingSpiderBrain::SpittingSpiderBrain(engine::SceneObject& body, std::shared_ptr<EnemyModel> model)
    : SmallBrain(body, std::move(model), std::make_unique<AnimatorManager>(body)) {
    _mover.SetPause(false);
    _attacker.Initialize(*this, *_animator, *_model, Reaction, true);
    _attacker.SetEnable(true);
    _locator->InitializeLocator(*this, _model->PlayerDetectionRadius);
    _locator->SetPause(false);
}
void SpittingSpiderBrain::CheckMoveActity() {
    const engine::AnimatorId state = _body.Get<engine::Animator>()->State().Id;
    if (!_pause && state != std::exchange(_stateAnimator, state) && HoldsMover(state)) _mover.SetPause(true);
}
void SpittingSpiderBrain::SetLocateTarget(IEnemyTarget& target) {
    SmallBrain::SetLocateTarget(target);
    _locateTarget = target.GetPosition();
}
void SpittingSpiderBrain::SetLocate(bool isLocated) {
    constexpr float near = 5;
    if (isLocated) _mover.SetPause(Distance(_body.GetTransform().Position(), _locateTarget) < near);
    if (isLocated != std::exchange(_locate, isLocated) && !isLocated) _mover.SetPause(false);
}

// --- Bots ---

BotBrain::BotBrain(engine::SceneObject& body, std::shared_ptr<EnemyModel> model)
    : SmallBrain(body, std::move(model), std::make_unique<BotAnimatorManager>(body)), _coward(body.Get<CowardBot>()) {
    _mover.SetPause(true);
    if (_coward) _coward->Enable(true, *_animator);
    if (_locator) _locator->InitializeLocator(*this, _model->PlayerDetectionRadius), _locator->SetPause(false);
    _attacker.Initialize(*this, *_animator, *_model, Reaction, false);
    _attacker.SetEnable(false);
}
bool BotBrain::Damage(float damage) {
    constexpr float from = 5, upTo = 30;  // percent of its health
    if (!_alive) return false;
    const bool isKilled = SmallBrain::Damage(damage);
    const float health = _mortal.GetHealthInPercentFromMax();
    if (_coward && health >= from && health <= upTo) {
        if (_locator) _locator->SetPause(true);
        _attacker.SetEnable(false);
        _attacker.SetPause(true);
        _coward->Fear();
    }
    _attacker.CoolDownRefresh();
    return isKilled;
}

// --- Crabs ---

CrabBrain::CrabBrain(engine::SceneObject& body, std::shared_ptr<EnemyModel> model)
    : SmallBrain(body, std::move(model), std::make_unique<AnimatorManager>(body)),
      _walker(Need<WalkerRandom>(body)),
      _persecutor(Need<Persecutor>(body)) {
    _persecutor.Initialize(*this, Reaction);
    _persecutor.SetEnabled(false);
    _attacker.Initialize(*this, *_animator, *_model, Reaction, true);
    _attacker.SetEnable(false);
}
bool CrabBrain::Damage(float damage) {
    if (!_alive) return false;
    if (_walker.Enabled()) {
        _walker.SetEnabled(false);
        SetPoint(_body.GetTransform().Position());
        _persecutor.SetEnabled(true);
        _attacker.SetTarget(_body.GetWorld().Find<PlayerEnemyTarget>());
        _animator->SetAlarm(true);
    }
    _alive = !_mortal.Damage(damage);
    _mover.SetPause(!_alive);
    _attacker.SetEnable(_alive);
    return !_alive;
}

std::unique_ptr<IEnemyController> MakeSmallBrain(engine::SceneObject& body, const std::shared_ptr<EnemyModel>& model) {
    const std::string& uid = model->Uid;
    if (uid == "SpittingSpider") return std::make_unique<SpittingSpiderBrain>(body, model);
    if (uid == "Bot") return std::make_unique<BotBrain>(body, model);
    if (uid == "Spider") return std::make_unique<SpiderBrain>(body, model, std::make_unique<AnimatorManager>(body));
    if (uid == "Wolf1" || uid == "Crocodile1" || uid == "Boar" || uid == "Bear")
        return std::make_unique<SpiderBrain>(body, model, std::make_unique<AnimalAnimatorManager>(body));
    return nullptr;
}

}  // namespace creatures
