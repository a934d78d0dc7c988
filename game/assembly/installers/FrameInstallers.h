#pragma once
// Small installers of what surrounds the game: scenes, assets, the start. Most bind for the whole program.

#include "engine/device/Device.h"
#include "game/ui/windows/ViewInstallers.h"

namespace assembly {

class ManagerInstaller final : public engine::Installer {  // for changes of scene
public:
    void InstallBindings() override;
};
class ResourceInstaller final : public engine::Installer {
public:
    void InstallBindings() override;
};
class DownloadInstaller final : public ui::SimpleBaseMonoInstaller {  // for the check of the assets
public:
    void InstallBindings() override;

    // In place of the check: downloads the assets from the asset server, in the way that fits this system.
    static void BindOrdinaryDownloader(engine::Container& container, engine::SystemKind system);

private:
    static void BindAndroidDownloader(engine::Container& container);
    static void BindIosDownloader(engine::Container& container);
    static void BindEditorDownloader(engine::Container& container);
    static void BindCommon(engine::Container& container);
};
class ApplicationInitInstaller final : public engine::Installer {  // for the first scene
public:
    void InstallBindings() override;
};
class BootStrapSceneInstaller final : public engine::Installer {  // for the place where the player was last
public:
    void InstallBindings() override;
};
class MusicManagerInstaller final : public engine::Installer {
public:
    void InstallBindings() override;
};
class MotionSplashInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};
class DownloadUiInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

}  // namespace assembly
