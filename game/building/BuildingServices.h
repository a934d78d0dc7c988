#pragma once
// Services of building while the raft is one piece.

#include "engine/container/Container.h"
#include "engine/core/Fields.h"
#include "engine/core/Maths.h"

#include <string>
#include <vector>

namespace engine {
class SceneObject;
class Resources;
}  // namespace engine
namespace world {
class FlyView;
}

namespace building {

ENUM(NewBuildKey, Raft_Island, Loc_Resources, Loc_SweetWater, Loc_Marlow, Loc_Quest1, Loc_Quest2, Loc_Quest3, Loc_RT1_stones,
     Loc_RT1_trees, Loc_Old_mine, Loc_Corridor, Raft_Balloon, Loc_Start, Raft_Satellites)
enum class NewConstructionTypes { Ladder = 7 };

class NewBuildData final : public engine::Implements<> {
public:
    // Whether a piece of one of these kinds stands in a box.
    bool IsDataCollide(engine::Vector3 /*size*/, engine::Vector3 /*position*/, NewBuildKey,
                       const std::vector<NewConstructionTypes>&) const {
        return false;
    }
};

struct IConstructionSource {
    virtual ~IConstructionSource() = default;
    virtual engine::SceneObject* GetConstructionPrefab(const std::string& uid) = 0;
    virtual engine::SceneObject* GetConstructionCornerPrefab(const std::string& uid) = 0;
};
class ConstructionSourceForRaft final : public engine::Implements<IConstructionSource> {
public:
    engine::SceneObject* GetConstructionPrefab(const std::string&) override { return nullptr; }
    engine::SceneObject* GetConstructionCornerPrefab(const std::string&) override { return nullptr; }
};

class NewBuildProxyBuilder final : public engine::Implements<> {
public:
    NewBuildProxyBuilder(engine::Container& container, world::FlyView& flyView, engine::Resources& resources)
        : _container(container), _flyView(flyView), _resources(resources) {}
    void LoadRaft();  // under the raft's root, once
    bool IsLoaded() const { return _isLoaded; }

private:
    engine::Container& _container;
    world::FlyView& _flyView;
    engine::Resources& _resources;
    bool _isLoaded = false;
};

}  // namespace building
