#pragma once
#include "engine/container/Container.h"

namespace engine {
class Transform;
}
namespace world {
class FlyView;
}

namespace building {

// The transform in which the pieces of a raft stand.
class TransformBinding final : public engine::Implements<> {
public:
    explicit TransformBinding(world::FlyView& flyView) : _flyView(flyView) {}
    engine::Transform& Get() const;

private:
    world::FlyView& _flyView;
};

}  // namespace building
