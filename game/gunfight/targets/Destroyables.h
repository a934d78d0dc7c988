#pragma once
// What bursts when it is shot, or when the player walks into it.

#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

#include <vector>

namespace engine {
class Particles;
}  // namespace engine

namespace gunfight {

struct IObjectForDestroy {
    virtual ~IObjectForDestroy() = default;
    virtual void Destroy() = 0;
};

// Shows its pieces for a while, and is gone.
class ObjectForDestroyComponent final : public engine::Component, public IObjectForDestroy {
public:
    FIELDS(_timeToInvisible, _disableElements, _enableElements, _particles)
    void Destroy() override;

private:
    float _timeToInvisible = 2;
    std::vector<engine::Ref<engine::SceneObject>> _disableElements, _enableElements;
    std::vector<engine::Ref<engine::Particles>> _particles;
    bool _isDestroy = false;
};

// Is gone at once, in a puff.
class SimpleObjectForDestroyComponent final : public engine::Component, public IObjectForDestroy {
public:
    FIELDS(_particlesPrefab)
    void Destroy() override;

private:
    std::vector<engine::Ref<engine::Particles>> _particlesPrefab;
};

// On the player's body: whatever he walks into bursts.
class GunFightPlayerCanDestroyObjects final : public engine::Component, public engine::ITouch {
private:
    void OnEnter(engine::Collider& other) override;
    void OnTouch(engine::Collider& other, engine::Vector3) override { OnEnter(other); }
};

}  // namespace gunfight
