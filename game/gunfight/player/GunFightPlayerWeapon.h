/*
 * Declares the service that turns shots, hits and reloads into effects, sounds and arm movements.
 * It holds its helpers by reference, so they must outlive it.
 */
#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

namespace actions {
class FxSpawner;
}
namespace engine {
class SceneObject;
}
namespace framework {
struct PlaySoundSignal;
}

namespace gunfight {

class GunFightMovement;

// What one sees and hears of the player's weapon.
class GunFightPlayerWeapon final : public engine::Implements<engine::IInitializable> {
public:
    GunFightPlayerWeapon(GunFightMovement& movement, actions::FxSpawner& fx, framework::PlaySoundSignal& playSound)
        : _movement(movement), _fx(fx), _playSound(playSound) {}
    void Initialize() override;
    void ShowShoot();
    // The object only lends its tag, which chooses the effect; the point says where it appears.
    void ShowCollisionFx(const engine::SceneObject& hit, engine::Vector3 point);
    void ShowReload(float seconds);

private:
    GunFightMovement& _movement;
    actions::FxSpawner& _fx;
    framework::PlaySoundSignal& _playSound;
};

}  // namespace gunfight
