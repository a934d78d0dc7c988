#pragma once
#include "engine/container/Container.h"

namespace app {
enum class RespawnType;
}
namespace ui {
class Shading;
class WindowsController;
}  // namespace ui

namespace player {

class DeathController;
class InvulnerableManager;
class PlayerManager;

// Records how a dead player comes back, and takes him out of the window that asked. Whatever he pays goes in the same
// frame.
class RespawnWindowManager final : public engine::Implements<> {
public:
    RespawnWindowManager(PlayerManager& playerManager, DeathController& deathController, ui::WindowsController& windows,
                         ui::Shading& shading, InvulnerableManager& invulnerableManager);
    void OnNewGame();  // for nothing
    void OnPaid();
    void OnSubscription();

private:
    bool SavePlayer(app::RespawnType type);
    void GoToGame(app::RespawnType type);
    void Close();

    PlayerManager& _playerManager;
    DeathController& _deathController;
    ui::WindowsController& _windows;
    ui::Shading& _shading;
    InvulnerableManager& _invulnerableManager;
};

}  // namespace player
