#pragma once
// Chooses what mends an old save after an update of the game: of all changers for the old version the last. It runs in
// two steps, the first in the scene "Map", the second in "Game".

#include "engine/container/Requests.h"
#include "game/assembly/migrations/IUpdateChanger.h"

#include <optional>
#include <string>
#include <vector>

namespace app {
class PlayerManager;
}
namespace engine {
class App;
}
namespace framework {
struct IDataService;
}

namespace assembly {

class UpdateCollectInformation final : public engine::Implements<engine::IInitializable> {
public:
    UpdateCollectInformation(app::PlayerManager& playerManager, engine::All<IUpdateChanger> updateChangers)
        : _playerManager(playerManager), _updateChangers(std::move(updateChangers)) {}
    void Initialize() override;

    static IUpdateChanger* GetUpdateChanger(const std::optional<std::string>& oldVersion,
                                            const std::vector<IUpdateChanger*>& updateChangers);
    // Versions are compared as texts, part by part: 0.35.10 is below 0.35.2.
    static bool IsGreaterOrEqual(const std::string& a, const std::string& b);

private:
    app::PlayerManager& _playerManager;
    const std::vector<IUpdateChanger*> _updateChangers;
};

class ApplyUpdateChanges final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_VERSION = "save.version.game";

    ApplyUpdateChanges(engine::All<IUpdateChanger> updateChangers, app::PlayerManager& playerManager,
                       framework::IDataService& dataService, engine::App& app)
        : _updateChangers(std::move(updateChangers)),
          _playerManager(playerManager),
          _dataService(dataService),
          _app(app) {}
    void Apply();  // the second step; the update is over then

private:
    const std::vector<IUpdateChanger*> _updateChangers;
    app::PlayerManager& _playerManager;
    framework::IDataService& _dataService;
    engine::App& _app;
};

}  // namespace assembly
