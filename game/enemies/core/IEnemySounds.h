#pragma once
#include <memory>

namespace engine {
class AudioClip;
}

namespace enemies {

// The voice of an enemy.
struct IEnemySounds {
    virtual ~IEnemySounds() = default;
    virtual void PlayAttack() = 0;
    virtual void PlayLocate() = 0;  // it has seen somebody
    virtual void PlayDeath() = 0;
    virtual void GetHit(bool hardDamage) = 0;
    virtual void Fear() = 0;
    virtual std::shared_ptr<engine::AudioClip> GetDeathSound() = 0;  // for whoever plays it; may be none
};

}  // namespace enemies
