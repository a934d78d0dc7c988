#pragma once
#include "engine/scene/Component.h"

#include <optional>
#include <vector>

namespace engine {
class Particles;
class Texture;
}  // namespace engine

namespace world {

// Falls around the player, and ends on roofs and awnings.
class Rain final : public engine::Component {
public:
    FIELDS(_inner, _outer)
    void SetIntensivity(float intensivity);  // 0 to 1

private:
    void Awake() override;
    void LateUpdate() override;
    engine::Ref<engine::Particles> _inner, _outer;  // near him, and far
    std::shared_ptr<engine::Texture> _roofs;
    std::vector<std::optional<float>> _aboveDeck;  // for each square with a roof of the raft, which climbs and sinks
    float _deck = 0;
    int _next = 0;  // square to look at
};

}  // namespace world
