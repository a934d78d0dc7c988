#pragma once
#include "engine/scene/Component.h"

namespace loot {

// A felled tree: it turns over about its foot, away from who felled it, and the ground smokes where it comes down.
class FallsOver final : public engine::Component {
private:
    void Awake() override;
};

}  // namespace loot
