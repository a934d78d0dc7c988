#pragma once
#include "engine/scene/Component.h"

namespace loot {

// Flies where a blow lands.
class Spark final : public engine::Component {
public:
    void Show(engine::Vector3 /*point*/, engine::Callback<> onEnd = {}) { onEnd(); }
};

}  // namespace loot
