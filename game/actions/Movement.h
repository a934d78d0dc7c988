#pragma once
#include "engine/scene/Component.h"

namespace actions {

// The player's body.
class Movement final : public engine::Component {
public:
    engine::Vector3 LocalPosition() const;
    void SetLocalPosition(engine::Vector3 position);
    bool IsOutRaftNow() const { return false; }
};

}  // namespace actions
