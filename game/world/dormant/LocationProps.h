#pragma once
// Places can be dressed from a list: "LocationPrefabs/NAME.prefabs" in the content holds one as JSON in its first line.

#include "engine/container/Container.h"
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

#include <functional>
#include <string>
#include <vector>

namespace engine {
class Resources;
}

namespace world {

ENUM(SideType, Random, OnlyLeft, OnlyRight)

// Numbers are texts with two decimals.
struct TransformJson {
    std::string Pr;  // the prop
    std::string X, Y, Z, Rx, Ry, Rz, Sx, Sy, Sz;
    FIELDS(Pr, X, Y, Z, Rx, Ry, Rz, Sx, Sy, Sz)
    engine::Vector3 GetPosition() const;
    engine::Vector3 GetAngle() const;
    engine::Vector3 GetScale() const;
};
struct ListTransformJson {
    std::vector<TransformJson> List;
    SideType Side = SideType::Random;
    float ShiftZ = 0;
    FIELDS(List, Side, ShiftZ)
};

// Puts ten props a frame into a place.
class InstantiateForLocationProps final : public engine::Implements<engine::ITickable> {
public:
    using Find = std::function<engine::SceneObject*(const std::string& name)>;
    explicit InstantiateForLocationProps(Find find) : _find(std::move(find)) {}
    void Start(std::vector<TransformJson> props, engine::Transform& place, engine::Callback<> onComplete);
    void Tick() override;

private:
    void Put(const TransformJson& prop);
    const Find _find;
    std::vector<TransformJson> _props;
    engine::Ref<engine::Transform> _place;
    engine::Callback<> _onComplete;
    std::size_t _index = 0;
    bool _isWorking = false;
};

class InstantiateFromJson final : public engine::Implements<> {
public:
    InstantiateFromJson(engine::Resources& resources, InstantiateForLocationProps& props)
        : _resources(resources), _props(props) {}
    // False when there is no such list.
    bool Instantiate(const std::string& name, engine::Transform& place, engine::Callback<SideType, float> onComplete);

private:
    engine::Resources& _resources;
    InstantiateForLocationProps& _props;
};

// Shows another model when it is turned half way between two sides.
class ChangeModelByAngle final : public engine::Component {
public:
    FIELDS(_ordinary, _rotated, _anglesForChange)
    OPERATIONS(Apply)
    void Apply();

private:
    void Awake() override;
    engine::Ref<engine::SceneObject> _ordinary, _rotated;
    std::vector<float> _anglesForChange{45, 135, 225, 315};
};

}  // namespace world
