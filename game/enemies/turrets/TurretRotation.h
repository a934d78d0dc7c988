#pragma once
#include "engine/container/Requests.h"
#include "engine/core/Life.h"
#include "engine/scene/Component.h"
#include "game/building/pieces/NewBuildKey.h"

#include <vector>

namespace actions {
class Movement;
}
namespace app {
struct Snapshot;
}
namespace building {
class NewBuildData;
}
namespace engine {
class Clock;
class Collider;
}  // namespace engine
namespace framework {
class JoysPlayerSettings;
}

namespace enemies {

// The triggers on one side of a turret. Who leans against them turns it.
class TurretRotationColliders final : public engine::Component {
public:
    FIELDS(_colliders)

private:
    std::vector<engine::Ref<engine::Collider>> _colliders;
};

// What counts as a push: the way in which the player walks, or in which he looks while he walks ahead.
ENUM(ETurretRotationMode, MovementBased, LookBased)

struct TurretRotationNeeds {
    using FromContainer = void;
    engine::Lazy<actions::Movement> _movement;
    framework::JoysPlayerSettings& _controls;
    building::NewBuildData& _data;
    app::Snapshot& _snapshot;
};

// Who stands beside a turret and leans against it turns it. Its new heading is kept with the piece.
class TurretRotation final : public engine::Component {
public:
    void Inject(TurretRotationNeeds needs) { _needs = std::make_shared<TurretRotationNeeds>(std::move(needs)); }
    FIELDS(_clockwiseColliders, _counterclockwiseColliders, _rotationMode, _speed, _rotationDelay, _rotationDecay,
           _saveDelay)
    void RotationEnabled(bool isOn) { _rotationActive = isOn; }

private:
    void Awake() override;
    void Update() override;
    void Push(const engine::Collider& other, bool clockwise);
    bool CanRotate(const engine::Collider& other, bool clockwise) const;
    bool IsMovedAgainst() const;
    bool IsLookedAgainst(bool clockwise) const;
    void Save();

    engine::Ref<TurretRotationColliders> _clockwiseColliders, _counterclockwiseColliders;
    ETurretRotationMode _rotationMode = ETurretRotationMode::MovementBased;
    float _speed = 1;             // degrees in each fixed step
    float _rotationDelay = 0.5f;  // seconds of pushing before it turns
    float _rotationDecay = 0.1f;  // of them lost in each second afterwards
    float _saveDelay = 5;

    std::shared_ptr<TurretRotationNeeds> _needs;
    float _pushTime = 0, _idleTime = 0;
    bool _needsSave = false, _rotationActive = false;
    building::NewBuildKey _place{};  // where it was turned: he may have left by the time that it is saved
};

}  // namespace enemies
