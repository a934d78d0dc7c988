#include "game/creatures/monster/MonsterAnimatorManager.h"

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"

namespace creatures {

MonsterAnimatorManager::MonsterAnimatorManager(engine::SceneObject& body, engine::Random& random)
    : AnimatorManager(body, "Walk", "Attack"), _random(random) {}

void MonsterAnimatorManager::Vary(const char* parameter, int from, int upTo) {
    _animator->Set(parameter, static_cast<float>(_random.IntUpTo(from, upTo)));
}

void MonsterAnimatorManager::GetHit() {
    constexpr float sides[] = {-180, -90, 0, 90};
    _animator->Set("GetHitDir", _random.Pick(sides));
    _animator->Fire("GetHit");
}
void MonsterAnimatorManager::Die() {
    Stop();
    Vary("DeadVar", 0, 2);
    _animator->Fire("Dead");
}

// --- Below ---

void MonsterAnimatorManager::Burrow() {
    Vary("BurrowVar", 0, 1);
    _animator->Set("Burrow_Unburrow", false);
}
void MonsterAnimatorManager::Unburrow() {
    Vary("UnburrowVar", 0, 1);
    _animator->Set("Burrow_Unburrow", true);
    ResetAngle();
}
void MonsterAnimatorManager::Digging() {
    Vary("DiggingVar", 0, 1);
    _animator->Set("Digging", true);
}
void MonsterAnimatorManager::StopDigging() { _animator->Set("Digging", false); }

// --- On its way ---

void MonsterAnimatorManager::Walk(float angle) {
    _animator->Set("WalkDir", angle);
    _animator->Set("Walk", true), _animator->Set("Run", false);
}
void MonsterAnimatorManager::Run(float angle) {
    _animator->Set("RunDir", angle);
    _animator->Set("Walk", true), _animator->Set("Run", true);
}
void MonsterAnimatorManager::Stop() {
    _animator->Set("Walk", false), _animator->Set("Run", false);
    ResetAngle();
}
void MonsterAnimatorManager::ResetAngle() { _animator->Set("WalkDir", 0.f), _animator->Set("RunDir", 0.f); }
void MonsterAnimatorManager::Turn(float angle) {
    _animator->Set("IdleTurnDir", angle);
    _animator->Fire("IdleTurn");
    ResetAngle();
}
void MonsterAnimatorManager::RunTurn(float angle) {
    _animator->Set("RunTurnDir", angle);
    _animator->Fire("RunTurn");
    ResetAngle();
}
void MonsterAnimatorManager::Jump(float angle) {
    _animator->Set("JumpDir", angle);
    _animator->Fire("Jump");
}
void MonsterAnimatorManager::ForcedStop() {
    _animator->Fire("ForcedStop");
    ResetTriggers();
}
void MonsterAnimatorManager::ResetTriggers() {
    _animator->Reset("IdleTurn"), _animator->Reset("RunTurn");
    ResetAngle();
}

// --- With the player ---

void MonsterAnimatorManager::Search() {
    Vary("SearchingVar", 1, 2);
    _animator->Set("Searching", true);
}
void MonsterAnimatorManager::StopSearch(bool forced) {
    if (forced && Plays("Searching")) _animator->Fire("SearchingStop");
    _animator->Set("Searching", false);
}
void MonsterAnimatorManager::Detection() {
    Vary("DetectionVar", 0, 2);
    _animator->Fire("Detection");
}
void MonsterAnimatorManager::AttackLite() {
    Vary("AttackLightVar", 0, 4);
    _animator->Fire("AttackLight");
}
void MonsterAnimatorManager::AttackHeavy() {
    Vary("AttackHeavyVar", 0, 1);
    _animator->Fire("AttackHeavy");
}
void MonsterAnimatorManager::AttackBite() {
    Vary("AttackBiteVar", 0, 2);
    _animator->Fire("AttackBite");
}

// --- What it does now ---

float MonsterAnimatorManager::GetCurrentAngle(bool isRun) const {
    return _animator->Get<float>(isRun ? "RunDir" : "WalkDir");
}
bool MonsterAnimatorManager::IsWalk() const {
    return Plays("AS_Didive_Walk_Start") || Plays("Walk") || Plays("AS_Didive_Walk_Stop");
}
bool MonsterAnimatorManager::IsRun() const { return Plays("AS_Didive_Run_Start") || Plays("Run") || Plays("RunTurn"); }

}  // namespace creatures
