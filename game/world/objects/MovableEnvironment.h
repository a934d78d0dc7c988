#pragma once
// Light things that the wind carries over the sand.

#include "engine/container/Container.h"
#include "engine/scene/Component.h"

namespace actions {
class FxSpawner;
class Movement;
}  // namespace actions
namespace ui {
struct PauseSettings;
}

namespace world {

// Where the player is, who sees them.
struct IGetPosition {
    virtual ~IGetPosition() = default;
    virtual engine::Vector3 GetStartPosition() const = 0;
    virtual engine::Vector3 GetCurrentPosition() const = 0;
};
class EnvironmentMobilePosition final : public engine::Implements<IGetPosition> {
public:
    explicit EnvironmentMobilePosition(actions::Movement& player) : _player(player) {}
    engine::Vector3 GetStartPosition() const override;
    engine::Vector3 GetCurrentPosition() const override { return GetStartPosition(); }

private:
    actions::Movement& _player;
};

// On such a thing: it drifts along x, with a body of the physics or without, until it is far from the player.
class EnvironmentMobilePrefabProperties final : public engine::Component {
public:
    void Inject(IGetPosition& position, ui::PauseSettings& pause);
    FIELDS(UsePhysics, Lifetime, Speed, DestroyRange)
    bool UsePhysics = false;
    float Lifetime = 10;  // seconds until it looks again how far the player is
    float Speed = 1, DestroyRange = 100;

private:
    void Start() override;
    void Update() override;
    void FixedUpdate() override;
    void CheckDistance();
    IGetPosition* _position = nullptr;
    double _destroyTime = 0;
    bool _isPause = false;
};

// What goes to pieces when a weapon meets it.
struct IObjectForDestroy {
    virtual ~IObjectForDestroy() = default;
    virtual void Destroy() = 0;
};

// Dry stalks: a blade leaves only chaff of them.
class DryPlant final : public engine::Component, public IObjectForDestroy {
public:
    void Inject(actions::FxSpawner& effects) { _effects = &effects; }
    void Destroy() override;

private:
    actions::FxSpawner* _effects = nullptr;
};

}  // namespace world
