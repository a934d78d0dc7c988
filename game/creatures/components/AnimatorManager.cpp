#include "game/creatures/components/AnimatorManager.h"

#include "engine/animation/Animator.h"
#include "engine/scene/SceneObject.h"

#include <stdexcept>
#include <utility>

namespace creatures {

AnimatorManager::AnimatorManager(engine::SceneObject& body, std::string move, std::string attack)
    : _animator(body.Get<engine::Animator>()), _move(std::move(move)), _attack(std::move(attack)) {
    if (!_animator) throw std::invalid_argument("[AnimatorManager] Can't find Animator in " + body.Name());
}
void AnimatorManager::SetPause(bool isPause) { _animator->SetSpeed(isPause ? 0 : 1); }
bool AnimatorManager::Move() const { return _animator->Get<bool>(_move); }
void AnimatorManager::SetMove(bool isMove) { _animator->Set(_move, isMove); }
void AnimatorManager::SetAlarm(bool isAlarm) {
    if (isAlarm != std::exchange(_alarm, isAlarm)) _animator->Set("Alarm", isAlarm);
}
void AnimatorManager::Attack() { _animator->Fire(_attack); }
void AnimatorManager::GetHit() {
    if (_animator->Get<bool>("Alive")) _animator->Fire("GetHit");
}
void AnimatorManager::Die() { _animator->Set("Alive", false); }
bool AnimatorManager::Plays(const char* state) const { return _animator->State().Is(state); }

}  // namespace creatures
