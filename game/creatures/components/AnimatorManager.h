#pragma once
#include "engine/core/Life.h"
#include "game/creatures/components/IAttacker.h"
#include "game/creatures/components/IMortal.h"

#include <string>

namespace engine {
class Animator;
class SceneObject;
}  // namespace engine

namespace creatures {

// Turns what a body does into its animator's parameters.
class AnimatorManager : public engine::Trackable, public IMortalAnimation, public IAttackAnimation {
public:
    explicit AnimatorManager(engine::SceneObject& body) : AnimatorManager(body, "Move", "Hit") {}
    void SetPause(bool isPause) override;
    bool Move() const override;
    void SetMove(bool isMove) override;
    void SetAlarm(bool isAlarm) override;
    void Attack() override;
    void GetHit() override;
    void Die() override;
    void Fear() override {}
    virtual void SetSpeed(float) {}
    virtual void Climb(bool, float) {}
    bool Plays(const char* state) const;

protected:
    AnimatorManager(engine::SceneObject& body, std::string move, std::string attack);
    const engine::Ref<engine::Animator> _animator;

private:
    const std::string _move, _attack;
    bool _alarm = false;
};

}  // namespace creatures
