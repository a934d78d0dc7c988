#pragma once
#include "engine/container/Container.h"

namespace app {
class PlayerManager;
}
namespace ui {
class WindowsController;
}

namespace player {

class SkillsUpSaver;

// What the character sheet's button asks.
class SkillsManager final : public engine::Implements<> {
public:
    SkillsManager(SkillsUpSaver& upSaver, app::PlayerManager& playerManager, ui::WindowsController& windows)
        : _upSaver(upSaver), _playerManager(playerManager), _windows(windows) {}
    int SkillCount() const;             // learned ones
    int GetSkillsAvailableNow() const;  // that can be learned
    void Open();                        // the window of skills

private:
    SkillsUpSaver& _upSaver;
    app::PlayerManager& _playerManager;
    ui::WindowsController& _windows;
};

}  // namespace player
