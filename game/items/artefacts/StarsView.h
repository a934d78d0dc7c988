#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <vector>

namespace engine {
class Image;
}

namespace items {

class StarsView final : public engine::Component {
public:
    FIELDS(_emptyColor, _fillColor, _stars)
    void Show(int stars, bool disableStarsIfZero = true);

private:
    engine::Color _emptyColor, _fillColor;
    std::vector<engine::Ref<engine::Image>> _stars;
};

}  // namespace items
