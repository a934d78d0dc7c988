#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <string>
#include <vector>

namespace engine {
class Transform;
}

namespace world {

// Small places along the raft's way, and which of them a point lies in. There are none.
class PlaceChecker final : public engine::Implements<> {
public:
    struct LocationValue {
        int InstanceId = 0;
        std::string Name;
        engine::Vector3 Center, Size;
        engine::Ref<engine::Transform> Transform;
        int Type = 0, Unique = 0;
    };
    const std::vector<LocationValue>& GetAll() const { return _list; }
    const LocationValue* GetPointLocation(engine::Vector3 /*point, at any height*/) const { return nullptr; }

private:
    std::vector<LocationValue> _list;
};

}  // namespace world
