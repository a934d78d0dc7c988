#pragma once
#include "engine/container/Container.h"

#include <memory>
#include <string>

namespace engine {
class SceneLoad;
class Scenes;
}  // namespace engine
namespace framework {
struct UnloadLevel;
}

namespace app {

// Every change of scene goes through here, so that what belongs to the old one can save and let go first.
class LevelManager final : public engine::Implements<> {
public:
    LevelManager(framework::UnloadLevel& unLoadLevel, engine::Scenes& scenes)
        : _unLoadLevel(unLoadLevel), _scenes(scenes) {}

    void LoadScene(const std::string& name) { LoadAsyncScene(name); }
    std::shared_ptr<engine::SceneLoad> LoadAsyncScene(const std::string& name);  // the caller may let it wait
    const std::string& LastScene() const { return _lastScene; }                  // the scene before the present one

private:
    framework::UnloadLevel& _unLoadLevel;
    engine::Scenes& _scenes;
    std::string _lastScene = "Splash";
};

}  // namespace app
