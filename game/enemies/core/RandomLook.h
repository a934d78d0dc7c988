#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class Random;
}

namespace enemies {

// Draws how the figure below it looks, so that no two of a kind are alike: one size, one colour of each paint, one
// piece of each list of clothes.
class RandomLook final : public engine::Component {
public:
    struct Paint {
        std::vector<std::string> Parts;  // that share a colour
        std::vector<engine::Color> Colors;
        FIELDS(Parts, Colors)
    };
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS(_sizes, _paints, _wears)

private:
    void Awake() override;
    std::vector<float> _sizes;
    std::vector<Paint> _paints;
    std::vector<std::vector<std::string>> _wears;  // parts of which one shows; an empty name stands for none
    engine::Random* _random = nullptr;
};

}  // namespace enemies
