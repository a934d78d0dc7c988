#pragma once
#include "game/menus/settings/PauseManager.h"

namespace building::replace {
struct Reset;
}
namespace world {
class AudioListenerHelper;
}

namespace menus {

class NewGameManager;

class SurvivalPauseManagerTransitions final : public engine::Implements<> {
public:
    explicit SurvivalPauseManagerTransitions(ui::WindowsController& windows)
        : NewGame(windows.Window<NewGameManager>()) {}
    const ui::OpenSignal<> NewGame;
};

struct SurvivalPauseManagerNeeds {
    using FromContainer = void;
    SurvivalPauseManagerTransitions& _survivalTransitions;
    building::replace::Reset& _resetReplace;
    world::AudioListenerHelper& _audioListener;
};

// The settings on the raft: the game is silent meanwhile, and buttons lead to the menu and to a new game.
class SurvivalPauseManager final : public engine::Extends<PauseManager>, SurvivalPauseManagerNeeds {
public:
    using Transitions = SurvivalPauseManagerTransitions;
    SurvivalPauseManager(UIPauseView* view, PauseManagerNeeds needs, SurvivalPauseManagerNeeds own)
        : Extends(view, needs), SurvivalPauseManagerNeeds(own) {}
    void Show() override;
    void Hide(engine::Callback<> onComplete) override;

private:
    SettingsActions Actions() override;
    void OnVolume() override;
    void OnGoMainMenu() override;
};

}  // namespace menus
