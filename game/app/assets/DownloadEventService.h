#pragma once
#include "engine/container/Container.h"
#include "game/app/assets/IBundlesDownloadSystem.h"

#include <array>

namespace ads {
class AnalyticsManager;
}

namespace app {

// Tells analytics how far the download of the assets is: each of the shares below once a run.
class DownloadEventService final : public engine::Implements<IDownloadEventService> {
public:
    explicit DownloadEventService(ads::AnalyticsManager& analytics) : _analytics(analytics) {}
    void SendDownloadProgress(float progress) override;
    void SendExtractProgress(float progress) override;
    void SendLoadStart() override;
    void SendError(const std::string& reason, const std::string& stage, float progress) override;
    void SendDone() override;

private:
    struct ProgressEvent {
        const char* Msg;
        float LowerBound, UpperBound;
        bool IsDownloadSend = false, IsExtractSend = false;
    };
    ProgressEvent* Find(float progress);

    ads::AnalyticsManager& _analytics;
    std::array<ProgressEvent, 5> _events{
        {{"0", 0, 0.2f}, {"20", 0.2f, 0.4f}, {"40", 0.4f, 0.8f}, {"80", 0.8f, 1}, {"100", 1, 1.1f}}};
};

}  // namespace app
