#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <string>
#include <vector>

namespace engine {
class SceneObject;
class Transform;
}  // namespace engine

namespace world {

class NewLocationData;
struct PlaceCreated;
struct PlaceDestroyed;

// The small places that are there, and which of them a point lies in.
class PlaceChecker final : public engine::Implements<> {
public:
    struct LocationValue {
        int InstanceId = 0;
        std::string Name;
        engine::Vector3 Center, Size;
        engine::Ref<engine::Transform> Transform;
        int Type = 0, Unique = 0;
    };
    PlaceChecker(const PlaceCreated& created, const PlaceDestroyed& destroyed, const NewLocationData& data);
    const std::vector<LocationValue>& GetAll() const { return _list; }
    const LocationValue* GetPointLocation(engine::Vector3 point) const;  // at any height

private:
    void Add(engine::SceneObject& place, int unique);
    const NewLocationData& _data;
    std::vector<LocationValue> _list;
};

engine::Vector3 SizeOfGround(const engine::SceneObject& place);  // of all that is drawn there and tagged "Sand"

}  // namespace world
