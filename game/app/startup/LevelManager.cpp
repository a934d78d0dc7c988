/*
 * Fires the unload signal while the old scene is still active, notes that scene's name, and only
 * then starts the load.
 */
#include "game/app/startup/LevelManager.h"

#include "engine/container/Service.h"
#include "engine/scene/Scenes.h"
#include "game/framework/scenes/UnloadLevel.h"

namespace app {

std::shared_ptr<engine::SceneLoad> LevelManager::LoadAsyncScene(const std::string& name) {
    _unLoadLevel.Fire();
    _lastScene = _scenes.Active().Name();
    return _scenes.Load(name);
}

}  // namespace app

SERVICE(app::LevelManager)
