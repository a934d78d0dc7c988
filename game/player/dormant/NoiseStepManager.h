#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <optional>

namespace app {
struct CharacteristicChanged;
}

namespace player {

// Tells of a noise every few metres that he runs on land.
class NoiseStepManager final : public engine::Implements<engine::IInitializable> {
public:
    explicit NoiseStepManager(app::CharacteristicChanged& characteristicChanged)
        : _characteristicChanged(characteristicChanged) {}
    void Initialize() override;
    void Move(engine::Vector3 velocity, engine::Vector3 position, bool isOutRaft);
    void SetNoiseMax();

private:
    app::CharacteristicChanged& _characteristicChanged;
    std::optional<engine::Vector3> _last;
    float _distance = 0;
};

}  // namespace player
