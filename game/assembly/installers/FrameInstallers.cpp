#include "game/assembly/installers/FrameInstallers.h"

#include "game/app/assets/ResourceManager.h"
#include "game/app/assets/bundles/Constants.h"
#include "game/app/startup/LevelManager.h"
#include "game/app/startup/SceneManagerProxy.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/world/music/MusicSignals.h"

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
class MockDownloadSystem;
class OnDemandResourcesSizeGetter;
class PrologueWindowManager;
class PrologueWindowView;
class ProxyDownloadService;
class ServerFileSizeGetter;
class SingleArchiveExtractService;
struct MockDownloadSettings;
}  // namespace app
namespace world {
class MusicManager;
}

namespace assembly {

void ManagerInstaller::InstallBindings() {
    Bind<app::LevelManager>();
    Declare<framework::UnloadLevel>();
    Bind<app::SceneManagerProxy>();
}

void ResourceInstaller::InstallBindings() {
    Bind<app::ScriptableLoader>();
    Bind<app::bundles::Constants>();
    GetContainer().BeforeStart([this](engine::Container& container) {
        GetWorld().Get<app::BundlesManager>().Init(container.Resolve<app::bundles::Constants>());
        GetWorld().Get<app::ResourceManager>().Init(container.Resolve<app::ScriptableLoader>());
    });
}

void DownloadInstaller::InstallBindings() {
    Bind<app::ProxyDownloadService>().AtStart();
    Bind<app::DownloadEventService>();
    Bind<app::ExistResourcesDownloadSystem>();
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
    container.Bind<app::FileDownloadService>();
    container.Bind<app::BundlesDownloadFromServerSystem>();
    container.Bind<app::SingleArchiveExtractService>();
    container.Bind<app::ArchiveExtractor>();
    container.Bind<app::ServerFileSizeGetter>();
    container.Bind<app::FileDownloader>();
    BindCommon(container);
}
void DownloadInstaller::BindIosDownloader(engine::Container& container) {
    container.Bind<app::OnDemandResourcesSizeGetter>();
    BindCommon(container);
}
void DownloadInstaller::BindEditorDownloader(engine::Container& container) {
    container.Bind<app::DownloadEventService>();
    container.Bind<app::MockDownloadSystem>();
    container.Bind<app::MockDownloadSettings>().For<app::MockDownloadSystem>();
}
void DownloadInstaller::BindCommon(engine::Container& container) {
    container.Bind<app::DownloadEventService>();
    container.Bind<app::BundlesSortedLoader>();
    container.Bind<app::BundlesLoader>();
    container.Bind<app::ManifestSorter>();
    container.Bind<app::ManifestFromFileGetter>();
}

void ApplicationInitInstaller::InstallBindings() { Bind<app::ApplicationInitSystem>().AtStart().Order(-100); }

void BootStrapSceneInstaller::InstallBindings() {
    Bind<app::BootstrapSceneSystem>();
    Bind<app::BootstrapSceneDao>();
    Bind<app::BootstrapSceneState>().Order(-10);  // read before anybody asks
}

void MusicManagerInstaller::InstallBindings() {
    Bind<world::MusicManager>();
    Declare<world::PlayMusicSignal, world::StopMusicSignal, world::MusicPreventionSignal>();
}

void MotionSplashInstaller::InstallBindings() {
    Bind<app::PrologueWindowManager>();
    BindInterfaceWindow<app::PrologueWindowView>("MotionSplashWindow");
}

void DownloadUiInstaller::InstallBindings() {
    Bind<app::DownloadProgressWindowManager>();
    BindControllerWindow<app::DownloadProgressWindow>("DownloadProgressPanel");
    Bind<app::DownloadProgressIconManager>();
    BindControllerWindow<app::DownloadProgressIconView>("DownloadProgressUI");
}

}  // namespace assembly

INSTALLER(assembly::ManagerInstaller)
INSTALLER(assembly::ResourceInstaller)
INSTALLER(assembly::DownloadInstaller)
INSTALLER(assembly::ApplicationInitInstaller)
INSTALLER(assembly::BootStrapSceneInstaller)
INSTALLER(assembly::MusicManagerInstaller)
INSTALLER(assembly::MotionSplashInstaller)
INSTALLER(assembly::DownloadUiInstaller)
