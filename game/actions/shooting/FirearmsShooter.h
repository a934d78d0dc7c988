#pragma once
#include "engine/scene/Component.h"
#include "game/actions/weapons/Aiming.h"
#include "game/actions/weapons/IShooter.h"

namespace world {
class EnvironmentMobileHitManager;
}

namespace actions {

class FxSpawner;

// On a gun: whatever is under the crosshair is hit as the shot begins.
class FirearmsShooter final : public engine::Component, public IShooter {
public:
    // Pell's tales bind none of these: there a gun is only asked for its muzzle.
    void Inject(FxSpawner* fx, world::EnvironmentMobileHitManager* environment,
                creatures::AdaptiveDifficultySignal* difficulty) {
        _fxSpawner = fx, _environment = environment, _adaptiveDifficulty = difficulty;
    }
    FIELDS(_fxPlace)
    engine::Transform* FXPlace() const { return _fxPlace.Get(); }  // its muzzle
    void PreShoot(float range, engine::Callback<engine::SceneObject&> onHit) override;
    void Shoot(float, engine::Callback<engine::SceneObject&>) override {}
    void Disable() override {}

private:
    void HitGround(const engine::Ray& ray, float range);
    FxSpawner* _fxSpawner = nullptr;
    world::EnvironmentMobileHitManager* _environment = nullptr;
    creatures::AdaptiveDifficultySignal* _adaptiveDifficulty = nullptr;
    engine::Ref<engine::Transform> _fxPlace;
    Misses _misses;
};

}  // namespace actions
