#include "game/app/assets/DownloadEventService.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsManager.h"

#include <utility>

namespace app {
namespace {

const std::string ROOT = "assets_download";

}  // namespace

DownloadEventService::ProgressEvent* DownloadEventService::Find(float progress) {
    for (ProgressEvent& event : _events)
        if (progress >= event.LowerBound && progress < event.UpperBound) return &event;
    return nullptr;
}

void DownloadEventService::SendDownloadProgress(float progress) {
    ProgressEvent* event = Find(progress);
    if (event && !std::exchange(event->IsDownloadSend, true)) _analytics.Event(ROOT, {{"download", event->Msg}});
}
void DownloadEventService::SendExtractProgress(float progress) {
    ProgressEvent* event = Find(progress);
    if (event && !std::exchange(event->IsExtractSend, true)) _analytics.Event(ROOT, {{"extract", event->Msg}});
}
void DownloadEventService::SendLoadStart() { _analytics.Event(ROOT, "load_start"); }
void DownloadEventService::SendDone() { _analytics.Event(ROOT, "done"); }

void DownloadEventService::SendError(const std::string& reason, const std::string& stage, float progress) {
    const ProgressEvent* event = Find(progress);
    if (!event) return;
    const engine::EventData stages{{stage, event->Msg}}, reasons{{reason, stages}};
    _analytics.Event(ROOT, {{"error", reasons}});
}

}  // namespace app

SERVICE(app::DownloadEventService)
