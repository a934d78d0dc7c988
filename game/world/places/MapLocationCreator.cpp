#include "game/world/places/MapLocationCreator.h"

#include "engine/container/Service.h"
#include "engine/scene/Scenes.h"
#include "engine/time/Routine.h"
#include "game/app/startup/Loading.h"

namespace world {

void MapLocationCreator::Create(const std::string& uid, Created onCreate, bool additive) {
    _routines.Start(this, [this, uid, onCreate, additive]() -> engine::Routine {
        const app::LoadingCover cover(_loading);
        const auto load = _scenes.Load(uid, additive ? engine::LoadMode::Add : engine::LoadMode::Replace);
        co_await load;
        const engine::Scene* scene = load->Failed() ? nullptr : _scenes.Find(uid);
        onCreate(uid, scene ? scene->Roots() : std::vector<engine::SceneObject*>());
    });
}
void MapLocationCreator::Destroy(const std::string& uid, engine::Callback<> gone) {
    if (!IsSceneInGameNow(uid)) return gone();
    _routines.Start(this, [this, uid, gone]() -> engine::Routine {
        const app::LoadingCover cover(_loading);
        co_await _scenes.Unload(uid);
        gone();
    });
}
bool MapLocationCreator::IsSceneInGameNow(const std::string& uid) const { return _scenes.Find(uid); }

}  // namespace world

SERVICE(world::MapLocationCreator)
