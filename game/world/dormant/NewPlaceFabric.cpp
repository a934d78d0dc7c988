#include "game/world/dormant/NewPlaceFabric.h"

#include "engine/core/Log.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Transform.h"
#include "engine/time/Routine.h"
#include "game/app/startup/Loading.h"
#include "game/building/pieces/NewBuildProxyHelper.h"
#include "game/world/procedural/PlaceChecker.h"

#include <cmath>
#include <optional>

namespace world {
namespace {

engine::SceneObject* RootOf(const engine::Scene& scene) {
    for (engine::SceneObject* each : scene.Roots())
        if (each->Name() == scene.Name()) return each;
    return nullptr;
}

}  // namespace

engine::Vector3 PlaceComponent::Beside(engine::Vector3 wanted, float raftLength) const {
    const float shift = ShiftZ + raftLength, aside = std::abs(wanted.z) + std::abs(shift);
    const float z = Side == SideType::OnlyRight  ? -aside
                    : Side == SideType::OnlyLeft ? aside
                                                 : wanted.z + (wanted.z < 0 ? -shift : shift);
    return {wanted.x, GetTransform().Position().y, z};
}

void NewPlaceFabric::Create(const std::string& uid, engine::Vector3 position, Created onCreate, bool duringPlay) {
    _routines.Start(this, Bring(uid, position, std::move(onCreate), duringPlay));
}
engine::Routine NewPlaceFabric::Bring(std::string uid, engine::Vector3 position, Created onCreate, bool duringPlay) {
    std::optional<app::LoadingCover> cover;
    if (!duringPlay) cover.emplace(_loading);
    const auto load = _scenes.Load(uid, engine::LoadMode::Add);
    co_await load;
    engine::SceneObject* root = nullptr;
    for (const engine::Scene* scene : _scenes.All())  // the newest of that name
        if (!load->Failed() && scene->Name() == uid) root = RootOf(*scene);
    if (!root) {
        engine::LogError("the place " + uid + " has no root of its name");
        co_return;
    }
    if (duringPlay) {
        auto& place = root->GetOrAdd<PlaceComponent>();
        place.IsEstablished = true;
        position = place.Beside(position, _raft.GetRaftLengthByCoordZ());
    }
    root->GetTransform().SetPosition(position);
    _preLastLocation = std::exchange(_lastLocation, root);
    onCreate(*root);
}

void NewPlaceFabric::Destroy(const std::string& uid) {
    engine::Scene* last = nullptr;
    const auto x = [](const engine::Scene& scene) {
        const engine::SceneObject* root = RootOf(scene);
        return root ? root->GetTransform().Position().x : 0;
    };
    for (engine::Scene* scene : _scenes.All())
        if (scene->Name() == uid && (!last || x(*scene) < x(*last))) last = scene;
    if (last) _scenes.Unload(*last);
}
float NewPlaceFabric::GetCorrectDistanceFromSizeLastLocations() const {
    float distance = 0;
    for (const auto& each : {_lastLocation, _preLastLocation})
        if (each) distance += SizeOfGround(*each).x / 2;
    return distance;
}

}  // namespace world

COMPONENT(world::PlaceComponent)
