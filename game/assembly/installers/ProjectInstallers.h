#pragma once
#include "engine/scene/Installer.h"

namespace assembly {

// Binds what lives as long as the program: storage, timers, the player's record and belongings, analytics, loading.
class GameInstaller final : public engine::Installer {
public:
    void InstallBindings() override;

private:
    void BindPlayerStorages();
};

// Binds the game's tables.
class GameDataInstaller final : public engine::Installer {
public:
    void InstallBindings() override;
};
class SurvivalSettingsInstaller final : public engine::Installer {
public:
    void InstallBindings() override;
};

}  // namespace assembly
