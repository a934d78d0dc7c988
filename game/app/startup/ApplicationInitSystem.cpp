#include "game/app/startup/ApplicationInitSystem.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/Device.h"
#include "engine/device/Notifications.h"
#include "engine/time/Later.h"
#include "game/ads/network/AdvertiseManager.h"
#include "game/ads/privacy/ConsentProxy.h"
#include "game/app/assets/IBundlesDownloadSystem.h"

namespace app {

ApplicationInitSystem::ApplicationInitSystem(IProxyDownloadService& downloadService,
                                             ads::AdvertiseManager& advertiseManager, ads::ConsentProxy& consentProxy,
                                             engine::Device& device, engine::Later& later,
                                             engine::Notifications& notifications)
    : _downloadService(downloadService),
      _advertiseManager(advertiseManager),
      _consentProxy(consentProxy),
      _device(device),
      _later(later),
      _notifications(notifications) {}

void ApplicationInitSystem::Initialize() {
    DoPlatformDependedAction();
    _downloadService.StartDownload();
    _consentProxy.ExecuteAll({this, [](bool) {}});
}

void ApplicationInitSystem::DoPlatformDependedAction() {
    engine::Log(engine::Format("[{0}] Initializing for [{1}]", "ApplicationInitSystem", _device.Platform()));
    switch (_device.Platform()) {
        case engine::SystemKind::IPhone:  // the system asks the player first
            _disposable += _later.In(this, DELAY_FOR_ATT_REQUEST, [this] { OnIdentifiersInitialized(); });
            return;
        case engine::SystemKind::Android:
            OnIdentifiersInitialized();
            return _notifications.AskPermission(
                {this, [](bool allowed) { engine::Log(engine::Format("Status {0}", allowed)); }});
        default:
            return OnIdentifiersInitialized();
    }
}
void ApplicationInitSystem::OnIdentifiersInitialized() { _advertiseManager.Initialize(); }
void ApplicationInitSystem::SendMessageLoadingComplete() { _device.CallHost("OnLoadingComplete"); }

}  // namespace app

SERVICE(app::ApplicationInitSystem)
