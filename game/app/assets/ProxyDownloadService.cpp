#include "game/app/assets/ProxyDownloadService.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/Reachability.h"
#include "engine/storage/Files.h"
#include "game/app/assets/AssetsBundlesState.h"
#include "game/app/assets/AssetsLoadingDone.h"
#include "game/app/assets/ProgressInfo.h"

namespace app {

bool AvailableSpaceState::IsSpaceEnough(const engine::Files& files, int mb) { return files.FreeMegabytes() > mb; }

ProxyDownloadService::ProxyDownloadService(IBundlesDownloadSystem& bundlesDownloadSystem,
                                           IDownloadEventService& eventService, AssetsLoadingDone& assetsLoadingDone,
                                           engine::Reachability& reachability, const engine::Files& files)
    : _bundlesDownloadSystem(bundlesDownloadSystem),
      _eventService(eventService),
      _assetsLoadingDone(assetsLoadingDone),
      _reachability(reachability),
      _files(files),
      _onDone(bundlesDownloadSystem.OnDone().Listen(this, &ProxyDownloadService::OnDownloadDone)) {}

void ProxyDownloadService::StartDownload() {
    if (_isDownloading) return;
    if (!IsInternetEnable()) return NoInternet();
    if (!AvailableSpaceState::IsSpaceEnough(_files, SPACE_REQUIRED)) return NoSpace();
    _isDownloading = true;
    _bundlesDownloadSystem.Download();
}

void ProxyDownloadService::OnDownloadDone(bool success) {
    _isDownloading = false;
    if (success) {
        _eventService.SendDone();
        AssetsBundlesState::IsLoaded = true;
        _assetsLoadingDone.Fire();
    } else if (!IsInternetEnable()) {
        NoInternet();
    } else if (AvailableSpaceState::IsSpaceEnough(_files, SPACE_REQUIRED)) {
        SendError("Other");
        _onNoInternet.Fire();  // who hears it tries again, as after a lost connection
    } else {
        NoSpace();
    }
}

void ProxyDownloadService::Tick() {
    if (!_isDownloading || _frameCounter-- > 0) return;
    _frameCounter = UPDATE_DELAY;
    const app::ProgressInfo& info = ProgressInfo();
    switch (info.State()) {
        case ProgressState::Loading:
            return _eventService.SendLoadStart();
        case ProgressState::Extracting:
            return _eventService.SendExtractProgress(info.Progress());
        case ProgressState::Downloading:
            return _eventService.SendDownloadProgress(info.Progress());
        default:
            return;
    }
}

bool ProxyDownloadService::IsInternetEnable() const {
    return !_bundlesDownloadSystem.IsInternetCheckRequired() || _reachability.Reachable();
}
void ProxyDownloadService::NoInternet() {
    SendError("no_internet");
    _onNoInternet.Fire();
}
void ProxyDownloadService::NoSpace() {
    SendError("no_space");
    _onSpaceNotEnough.Fire();
}
void ProxyDownloadService::SendError(const std::string& reason) {
    const app::ProgressInfo& info = ProgressInfo();
    _eventService.SendError(reason, engine::Lower(engine::Format("{0}", info.State())), info.Progress());
}

}  // namespace app

SERVICE(app::ProxyDownloadService)
