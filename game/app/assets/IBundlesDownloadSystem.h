#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace app {

class ProgressInfo;

// A way to get the game's assets.
struct IBundlesDownloadSystem {
    virtual ~IBundlesDownloadSystem() = default;
    virtual bool IsInternetCheckRequired() const = 0;
    virtual const engine::Signal<bool>& OnDone() const = 0;  // fired at its end: whether all assets are there
    virtual ProgressInfo& Info() = 0;
    virtual void Download() = 0;
};

// The first scene starts it, and goes on when it is done.
struct IProxyDownloadService {
    virtual ~IProxyDownloadService() = default;
    virtual const engine::Signal<>& OnSpaceNotEnough() const = 0;
    virtual const engine::Signal<>& OnNoInternet() const = 0;
    virtual const engine::Signal<bool>& OnDone() const = 0;
    virtual app::ProgressInfo& ProgressInfo() = 0;
    virtual void StartDownload() = 0;
};

struct IDownloadEventService {
    virtual ~IDownloadEventService() = default;
    virtual void SendDownloadProgress(float progress) = 0;
    virtual void SendExtractProgress(float progress) = 0;
    virtual void SendLoadStart() = 0;
    virtual void SendError(const std::string& reason, const std::string& stage, float progress) = 0;
    virtual void SendDone() = 0;
};

}  // namespace app
