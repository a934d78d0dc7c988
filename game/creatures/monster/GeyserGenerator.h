#pragma once
#include "engine/scene/Component.h"

namespace app {
class ResourceManager;
}

namespace creatures {

// Sand that rises out of the ground and falls back.
class Geyser final : public engine::Component {
public:
    FIELDS(_lifeTime, _speedUprise, _distanceUprise)

private:
    void Awake() override;
    void Update() override;
    float _lifeTime = 2.5f, _speedUprise = 2, _distanceUprise = 1.2f;
    engine::Vector3 _targetPoint;
};

// Lets sand rise where the burrower digs in or comes up.
class GeyserGenerator final : public engine::Trackable {
public:
    explicit GeyserGenerator(app::ResourceManager& resources) : _resources(resources) {}
    void Create(engine::Vector3 place);

private:
    app::ResourceManager& _resources;
};

}  // namespace creatures
