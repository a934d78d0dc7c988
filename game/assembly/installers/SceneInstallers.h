#pragma once
// Installers of the scenes "Splash" and "Map", and of the end of a game. "Game" has RazivevaRedavarir.

#include "game/ui/windows/ViewInstallers.h"

namespace assembly {

class SplashInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

// Binds the menu. All its windows stand on the interface layer: unlike the game it has no dialogs, and no windows that
// are drawn in perspective.
class MapInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;

private:
    void InstallMainScreen();
    void InstallSignals();
    void InstallHelpers();
    void InstallPurchasePopup();
    void BindModernQuestSaver();
};

// Binds the panels and places of the menu's map.
class MapSettings final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

// Binds the scene "GameOver", which shows nothing but the window after a death.
class GameOverInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;

private:
    void InstallHelpers();
    void InstallSignals();
    void InstallManagers();
    void InstallWatch();
    void InstallAdvertise();
};
class GameOverSettingsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

// Binds the window after a death for the scene "Game".
class GameOverInGameInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

}  // namespace assembly
