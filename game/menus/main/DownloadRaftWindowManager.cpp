#include "game/menus/main/DownloadRaftWindowManager.h"

#include "engine/container/Service.h"
#include "engine/device/Device.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/settings/Links.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace menus {

void DownloadRaftWindowView::Listen(engine::Callback<> onDownload, engine::Callback<> onClose) {
    _download->Listen(std::move(onDownload));
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
}
void DownloadRaftWindowView::Unlisten() {
    _download->Unlisten();
    _close->Unlisten();
}

void DownloadRaftWindowManager::Listen() {
    _view->Listen({this, &DownloadRaftWindowManager::OnDownload}, {this, &DownloadRaftWindowManager::OnClose});
}
void DownloadRaftWindowManager::OnDownload() {
    _analytics.SandboxStart(false);
    _device.OpenAddress(app::Links::Read(_resources).Sandbox);
}
void DownloadRaftWindowManager::OnClose() { CloseSelf(); }

}  // namespace menus

COMPONENT(menus::DownloadRaftWindowView)
SERVICE(menus::DownloadRaftWindowManager)
