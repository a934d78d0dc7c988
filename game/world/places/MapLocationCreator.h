#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace app {
class Loading;
}
namespace engine {
class Routines;
class SceneObject;
class Scenes;
}  // namespace engine

namespace world {

// Brings scenes by name and lets them go, behind the loading screen.
class MapLocationCreator final : public engine::Implements<> {
public:
    MapLocationCreator(engine::Scenes& scenes, engine::Routines& routines, app::Loading& loading)
        : _scenes(scenes), _routines(routines), _loading(loading) {}

    using Created =
        engine::Callback<std::string /*scene*/, const std::vector<engine::SceneObject*>& /*its top objects*/>;
    void Create(const std::string& uid, Created onCreate, bool additive);  // one that can't be loaded has no objects
    void Destroy(const std::string& uid, engine::Callback<> gone);         // at once when there is none
    bool IsSceneInGameNow(const std::string& uid) const;

private:
    engine::Scenes& _scenes;
    engine::Routines& _routines;
    app::Loading& _loading;
};

}  // namespace world
