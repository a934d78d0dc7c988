#pragma once
#include "engine/core/Maths.h"
#include "engine/physics/Physics.h"

namespace actions {

class FxSpawner;

// An arrow. It flies straight to the end of its range, then falls; what it meets it sticks in.
class ProjectiveAmmo final : public engine::Component, public engine::ITouch {
public:
    FIELDS(_maxSpeed, _acceleration)
    void Init(engine::Transform& parent, FxSpawner& fx);
    void Shoot(const engine::Ray& ray, float range, engine::Callback<engine::SceneObject&> onHit);

private:
    void Update() override;
    void OnEnter(engine::Collider& other) override;
    void OnTouch(engine::Collider& other, engine::Vector3 point) override;
    void Hit(engine::SceneObject& object, engine::Vector3 point);
    void SetSolid(bool solid);

    float _maxSpeed = 2, _acceleration = 2;  // metres a second, and a second each
    float _speed = 0;
    bool _isShoot = false;  // it flies by itself
    bool _isStuck = false;
    engine::Vector3 _endPoint;  // seen from its parent
    FxSpawner* _fx = nullptr;
    engine::Callback<engine::SceneObject&> _onHit;
};

}  // namespace actions
