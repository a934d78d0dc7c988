#pragma once
// Installers of the scenes "Splash" and "Map", and of the end of a game. "Game" has RazivevaRedavarir.

#include "game/ui/windows/ViewInstallers.h"

namespace assembly {

class SplashInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

// The menu. Its windows stand on the interface layer from the start: there are no dialogs here, and none in
// perspective.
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

// The panels and places of the menu's map.
class MapSettings final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

// A scene of its own that begins with the statistics of the game that is over.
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

// The same within the scene "Game".
class GameOverInGameInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

}  // namespace assembly
