/*
 * Answers whether a scene, or one tied to it as an alias, is active. AddActiveAlias stores each
 * tie in both directions, so the order of its arguments does not matter.
 */
#include "game/app/startup/SceneManagerProxy.h"

#include "engine/container/Service.h"
#include "engine/scene/Scenes.h"

namespace app {

std::string SceneManagerProxy::ActiveScene() const { return _scenes.Active().Name(); }

bool SceneManagerProxy::IsSceneActive(const std::string& name) const {
    const std::string active = ActiveScene();
    if (name == active) return true;
    // Ties are not followed further: with A tied to B and B to C, A does not count as active while
    // C is.
    if (auto aliases = _activeSceneAlises.find(name); aliases != _activeSceneAlises.end())
        return aliases->second.contains(active);
    auto aliases = _activeSceneAlises.find(active);
    return aliases != _activeSceneAlises.end() && aliases->second.contains(name);
}

void SceneManagerProxy::AddActiveAlias(const std::string& scene, const std::string& alias) {
    _activeSceneAlises[scene].insert(alias);
    _activeSceneAlises[alias].insert(scene);
}

}  // namespace app

SERVICE(app::SceneManagerProxy)
