#include "game/creatures/dormant/Locators.h"

#include "engine/core/Random.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/building/pieces/PieceSignals.h"
#include "game/creatures/targets/EnemyTargets.h"

#include <limits>

namespace creatures {

// --- When it looks ---

void AbstractLocator::InitializeLocator(ILocatorController& controller, float) { _locatorController = &controller; }
void AbstractLocator::OnEnable() {
    _looks.Cancel();
    _looks = GetWorld().Get<engine::Later>().Every(this, 0, _timeInterval, [this] {
        if (_locatorController) Locate();
    });
}
void AbstractLocator::SetPause(bool isPause) { isPause ? _looks.Cancel() : OnEnable(); }

PlayerEnemyTarget* AbstractLocator::Player() {
    if (!_player) _player = GetWorld().Find<PlayerEnemyTarget>();
    return _player.Get();
}
float AbstractLocator::DistanceToPlayer() {
    const PlayerEnemyTarget* player = Player();
    return player ? Distance(player->GetPosition(), GetTransform().Position()) : std::numeric_limits<float>::max();
}
void AbstractLocator::Tell(bool isLocated) {
    if (!Player()) return;
    if (isLocated) _locatorController->SetLocateTarget(*Player());
    _locatorController->SetLocate(isLocated);
}

// --- What it looks for ---

void PlayerLocator::InitializeLocator(ILocatorController& controller, float radius) {
    AbstractLocator::InitializeLocator(controller, radius);
    _startRadius = radius;
}
void PlayerLocator::Locate() { Tell(DistanceToPlayer() < _startRadius && DistanceToPlayer() > _stopRadius); }

void PlayerIdler::Locate() {
    constexpr float around = 50;
    if (_locatorController->Locate()) return;
    const engine::Vector3 here = GetTransform().Position();
    const auto stations = _physics->Overlap(engine::Probe::Sphere(here, around), {.Mask = {"Station"}});
    if (!stations.empty())
        _locatorController->SetLocate(Distance(_random->Pick(stations)->GetTransform().Position(), here) >= 1);
}

void ActiveBotLocator::Locate() {
    if (_isActiveBot) Tell(true);
}

// --- With a box before its eyes ---

void PlayerLocatorForBot::Inject(app::ConstructionDestroy& constructionDestroy) {
    constructionDestroy.Listen(this, [this](building::ConstructionInstance&) {
        _isActiveBot = true;
        if (_locatorController) Locate();
    });
}
void PlayerLocatorForBot::InitializeLocator(ILocatorController& controller, float radius) {
    AbstractLocator::InitializeLocator(controller, radius);
    CreateViewingCollider(radius);
}
void PlayerLocatorForBot::SetBotAsActive(bool active) {
    _isActiveBot = _isTriggerStay = active;
    _stopRadiusFar = active ? 15 : 7.5f;
}
void PlayerLocatorForBot::CreateViewingCollider(float distance) {
    constexpr float width = 9;
    for (auto* box : Object().GetAll<engine::BoxCollider>()) {
        if (box->Size().x != width) continue;
        box->SetSize({width, box->Size().y, distance - 1.6f});
        box->SetCenter({box->Center().x, box->Center().y, 2.2f + (distance - 3) * 0.5f});
        return;
    }
}
void PlayerLocatorForBot::OnEnter(engine::Collider& other) {
    constexpr float alarmed = 25;
    if (other.Object().Tag() != "Player") return;
    _isTriggerStay = true;
    if (!std::exchange(_isResizeViewingCollider, true)) CreateViewingCollider(alarmed);
}
void PlayerLocatorForBot::Locate() { Tell(_isTriggerStay && _isActiveBot && DistanceToPlayer() <= _stopRadiusFar); }

void CowardBot::Fear() {
    if (!_enable) return;
    _isFear = true;
    _animation->Fear();
}

}  // namespace creatures

COMPONENT(creatures::PlayerLocator)
COMPONENT(creatures::PlayerIdler)
COMPONENT(creatures::ActiveBotLocator)
COMPONENT(creatures::PlayerLocatorForBot)
COMPONENT(creatures::CowardBot)
