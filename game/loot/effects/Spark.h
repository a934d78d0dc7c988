#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Particles;
}

namespace loot {

// Chips and sparks that fly where a blow lands.
class Spark final : public engine::Component {
public:
    void Show(engine::Vector3 point, engine::Callback<> onEnd = {});

private:
    void Awake() override;
    engine::Ref<engine::Particles> _particleSystem;
};

}  // namespace loot
