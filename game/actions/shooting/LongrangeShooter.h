#pragma once
#include "engine/scene/Component.h"
#include "game/actions/weapons/IShooter.h"

namespace engine {
class Line;
}

namespace actions {

class FxSpawner;
class ProjectiveAmmo;
struct NoiseHappened;

// On a bow. While he draws, the arrow lies in his other hand, and the string follows it.
class LongrangeShooter final : public engine::Component, public IShooter {
public:
    void Inject(FxSpawner& fx, NoiseHappened& noise) { _fxSpawner = &fx, _noiseHappened = &noise; }
    FIELDS(_placeForAmmo, _myAmmoPrefab, _animationPrefab, _string, _upperEnd, _lowerEnd)
    void PreShoot(float range, engine::Callback<engine::SceneObject&> onHit) override;
    void Shoot(float range, engine::Callback<engine::SceneObject&> onHit) override;
    void Disable() override;

private:
    void LateUpdate() override;
    FxSpawner* _fxSpawner = nullptr;
    NoiseHappened* _noiseHappened = nullptr;
    engine::Ref<engine::Transform> _placeForAmmo;
    engine::Ref<ProjectiveAmmo> _myAmmoPrefab;          // what flies
    engine::Ref<engine::SceneObject> _animationPrefab;  // what he draws, if it looks different
    engine::Ref<engine::Line> _string;
    engine::Ref<engine::Transform> _upperEnd, _lowerEnd;  // of the string
    engine::Ref<engine::SceneObject> _arrowAnimation, _parent;
    bool _isOnString = false;  // his hand has reached it
};

}  // namespace actions
