#include "game/app/installers/FrameInstallers.h"

#include "game/app/assets/ResourceManager.h"
#include "game/app/assets/bundles/Constants.h"
#include "game/app/startup/LevelManager.h"
#include "game/app/startup/SceneManagerProxy.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/world/music/MusicSignals.h"

namespace world {
class MusicManager;
}

namespace app {

class ApplicationInitSystem;
class ArchiveExtractor;
class BootstrapSceneDao;
class BootstrapSceneState;
class BootstrapSceneSystem;
class BundlesDownloadFromServerSystem;
class BundlesLoader;
class BundlesSortedLoader;
class DownloadEventService;
class DownloadProgressIconManager;
class DownloadProgressIconView;
class DownloadProgressWindow;
class DownloadProgressWindowManager;
class ExistResourcesDownloadSystem;
class FileDownloadService;
class FileDownloader;
class ManifestFromFileGetter;
class ManifestSorter;
struct MockDownloadSettings;
class MockDownloadSystem;
class OnDemandResourcesSizeGetter;
class PrologueWindowManager;
class PrologueWindowView;
class ProxyDownloadService;
class ServerFileSizeGetter;
class SingleArchiveExtractService;

void ManagerInstaller::InstallBindings() {
    Bind<LevelManager>();
    Declare<framework::UnloadLevel>();
    Bind<SceneManagerProxy>();
}

void ResourceInstaller::InstallBindings() {
    Bind<ScriptableLoader>();
    Bind<bundles::Constants>();
    GetContainer().BeforeStart([this](engine::Container& container) {
        GetWorld().Get<BundlesManager>().Init(container.Resolve<bundles::Constants>());
        GetWorld().Get<ResourceManager>().Init(container.Resolve<ScriptableLoader>());
    });
}

void DownloadInstaller::InstallBindings() {
    Bind<ProxyDownloadService>().AtStart();
    Bind<DownloadEventService>();
    Bind<ExistResourcesDownloadSystem>();
}

void DownloadInstaller::BindOrdinaryDownloader(engine::Container& container, engine::SystemKind system) {
    switch (system) {
        case engine::SystemKind::Android:
            return BindAndroidDownloader(container);
        case engine::SystemKind::IPhone:
            return BindIosDownloader(container);
        default:
            return BindEditorDownloader(container);
    }
}
void DownloadInstaller::BindAndroidDownloader(engine::Container& container) {
    container.Bind<FileDownloadService>();
    container.Bind<BundlesDownloadFromServerSystem>();
    container.Bind<SingleArchiveExtractService>();
    container.Bind<ArchiveExtractor>();
    container.Bind<ServerFileSizeGetter>();
    container.Bind<FileDownloader>();
    BindCommon(container);
}
void DownloadInstaller::BindIosDownloader(engine::Container& container) {
    container.Bind<OnDemandResourcesSizeGetter>();
    BindCommon(container);
}
void DownloadInstaller::BindEditorDownloader(engine::Container& container) {
    container.Bind<DownloadEventService>();
    container.Bind<MockDownloadSystem>();
    container.Bind<MockDownloadSettings>().For<MockDownloadSystem>();
}
void DownloadInstaller::BindCommon(engine::Container& container) {
    container.Bind<DownloadEventService>();
    container.Bind<BundlesSortedLoader>();
    container.Bind<BundlesLoader>();
    container.Bind<ManifestSorter>();
    container.Bind<ManifestFromFileGetter>();
}

void ApplicationInitInstaller::InstallBindings() { Bind<ApplicationInitSystem>().AtStart().Order(-100); }

void BootStrapSceneInstaller::InstallBindings() {
    Bind<BootstrapSceneSystem>();
    Bind<BootstrapSceneDao>();
    Bind<BootstrapSceneState>().Order(-10);  // read before anybody asks
}

void MusicManagerInstaller::InstallBindings() {
    Bind<world::MusicManager>();
    Declare<world::PlayMusicSignal, world::StopMusicSignal, world::MusicPreventionSignal>();
}

void MotionSplashInstaller::InstallBindings() {
    Bind<PrologueWindowManager>();
    BindInterfaceWindow<PrologueWindowView>("MotionSplashWindow");
}

void DownloadUiInstaller::InstallBindings() {
    Bind<DownloadProgressWindowManager>();
    BindControllerWindow<DownloadProgressWindow>("DownloadProgressPanel");
    Bind<DownloadProgressIconManager>();
    BindControllerWindow<DownloadProgressIconView>("DownloadProgressUI");
}

}  // namespace app

INSTALLER(app::ManagerInstaller)
INSTALLER(app::ResourceInstaller)
INSTALLER(app::DownloadInstaller)
INSTALLER(app::ApplicationInitInstaller)
INSTALLER(app::BootStrapSceneInstaller)
INSTALLER(app::MusicManagerInstaller)
INSTALLER(app::MotionSplashInstaller)
INSTALLER(app::DownloadUiInstaller)
