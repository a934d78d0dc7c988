#pragma once
#include "engine/container/Container.h"
#include "engine/core/OrderedMap.h"

#include <string>

namespace engine {
class Scenes;
}

namespace app {

// Whether a scene is the active one. Aliases count as the same scene, so that what was written for "Game" also runs in
// the locations that stand in for it.
class SceneManagerProxy final : public engine::Implements<> {
public:
    explicit SceneManagerProxy(engine::Scenes& scenes) : _scenes(scenes) {}

    std::string ActiveScene() const;
    bool IsSceneActive(const std::string& name) const;
    void AddActiveAlias(const std::string& scene, const std::string& alias);

private:
    engine::Scenes& _scenes;
    engine::OrderedMap<std::string, engine::OrderedSet<std::string>> _activeSceneAlises;
};

}  // namespace app
