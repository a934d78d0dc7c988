#pragma once
// Small installers of the program's frame, most for the whole program.

#include "engine/device/Device.h"
#include "game/ui/windows/ViewInstallers.h"

namespace assembly {

class ManagerInstaller final : public engine::Installer {  // changes of scene
public:
    void InstallBindings() override;
};
class ResourceInstaller final : public engine::Installer {
public:
    void InstallBindings() override;
};
class DownloadInstaller final : public ui::SimpleBaseMonoInstaller {  // how the assets come
public:
    void InstallBindings() override;

    // From the asset server instead, as this system does it.
    static void BindOrdinaryDownloader(engine::Container& container, engine::SystemKind system);

private:
    static void BindAndroidDownloader(engine::Container& container);
    static void BindIosDownloader(engine::Container& container);
    static void BindEditorDownloader(engine::Container& container);
    static void BindCommon(engine::Container& container);
};
class ApplicationInitInstaller final : public engine::Installer {  // in the first scene
public:
    void InstallBindings() override;
};
class BootStrapSceneInstaller final : public engine::Installer {  // the place that the player left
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
