#pragma once
#include "engine/container/Container.h"

namespace app {
class PlayerManager;
enum class RespawnType;
}  // namespace app
namespace ui {
class Shading;
class WindowsController;
}  // namespace ui

namespace player {

class DeathController;
class InvulnerableManager;

// Records how a dead player comes back, and takes him out of the window that asked. Whatever he pays goes in the same
// frame.
class RespawnWindowManager final : public engine::Implements<> {
public:
    // The last three are missing where there is no raft.
    RespawnWindowManager(app::PlayerManager& playerManager, ui::WindowsController& windows,
                         DeathController* deathController, ui::Shading* shading,
                         InvulnerableManager* invulnerableManager)
        : _playerManager(playerManager),
          _windows(windows),
          _deathController(deathController),
          _shading(shading),
          _invulnerableManager(invulnerableManager) {}
    void OnNewGame();  // for nothing
    void OnPaid();
    void OnSubscription();

private:
    bool SavePlayer(app::RespawnType type);
    void GoToGame(app::RespawnType type);
    void Close();

    app::PlayerManager& _playerManager;
    ui::WindowsController& _windows;
    DeathController* const _deathController;
    ui::Shading* const _shading;
    InvulnerableManager* const _invulnerableManager;
};

}  // namespace player
