#pragma once
// Two services that nobody uses yet: one saves the things that stand about, the other shows a house's furniture only
// from near.

#include "engine/container/Container.h"
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class World;
}
namespace framework {
struct IDataService;
}

namespace world {

class FlyView;
struct PlaceCreated;

struct EnvironmentValue {
    std::string PrefabName;
    engine::Vector3 Position;
    float Scale = 1, Angle = 0;
    FIELDS(PrefabName, Position, Scale, Angle)
};

class EnvironmentSaver final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "environment.saver";
    EnvironmentSaver(framework::IDataService& store, const FlyView& raft) : _store(store), _raft(raft) {}
    void Save(std::vector<EnvironmentValue> list);  // along x their positions are kept relative to the raft
    std::vector<EnvironmentValue> Load() const;

private:
    framework::IDataService& _store;
    const FlyView& _raft;
};

class HouseEnvironmentComponent final : public engine::Component {
public:
    FIELDS(_visibleDistance)
    float VisibleDistance() const { return _visibleDistance; }

private:
    float _visibleDistance = 50;
};

class DisableHousesEnvironmentManager final : public engine::Implements<engine::ITickable> {
public:
    DisableHousesEnvironmentManager(const PlaceCreated& created, engine::World& world);
    void Tick() override;

private:
    engine::World& _world;
    std::vector<engine::Ref<HouseEnvironmentComponent>> _furniture;
    double _nextLook = 0;
};

}  // namespace world
