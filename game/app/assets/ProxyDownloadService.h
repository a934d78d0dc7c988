/*
 * Stands between the game and the system that fetches the bundles, and adds the checks for disk
 * space and internet. The end signal and the progress are the wrapped system's own, passed
 * straight through, while lack of room and lack of internet have signals here, so a caller has to
 * listen to both kinds. Nothing it refers to is owned: the objects given to the constructor must
 * outlive it.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/app/assets/IBundlesDownloadSystem.h"

namespace engine {
class Files;
class Reachability;
}  // namespace engine

namespace app {

struct AssetsLoadingDone;

struct AvailableSpaceState {
    static bool IsSpaceEnough(const engine::Files& files, int mb);  // more than so many megabytes are free
};

// Starts the check of the assets once the disk has room, and internet where the check needs it. It never tries again.
class ProxyDownloadService final
    : public engine::Implements<IProxyDownloadService, engine::ITickable, engine::IDisposable> {
public:
    static constexpr int SPACE_REQUIRED = 300;  // megabytes
    static constexpr int UPDATE_DELAY = 20;     // frames

    ProxyDownloadService(IBundlesDownloadSystem& bundlesDownloadSystem, IDownloadEventService& eventService,
                         AssetsLoadingDone& assetsLoadingDone, engine::Reachability& reachability,
                         const engine::Files& files);

    const engine::Signal<>& OnSpaceNotEnough() const override { return _onSpaceNotEnough; }
    const engine::Signal<>& OnNoInternet() const override { return _onNoInternet; }
    const engine::Signal<bool>& OnDone() const override { return _bundlesDownloadSystem.OnDone(); }
    // The type is written with its namespace because inside the class the plain name means this
    // method.
    app::ProgressInfo& ProgressInfo() override { return _bundlesDownloadSystem.Info(); }
    void StartDownload() override;
    void Tick() override;
    void Dispose() override { _onDone.Cancel(); }

private:
    void OnDownloadDone(bool success);
    bool IsInternetEnable() const;
    void NoInternet();
    void NoSpace();
    void SendError(const std::string& reason);

    IBundlesDownloadSystem& _bundlesDownloadSystem;
    IDownloadEventService& _eventService;
    AssetsLoadingDone& _assetsLoadingDone;
    engine::Reachability& _reachability;
    const engine::Files& _files;
    engine::Signal<> _onSpaceNotEnough, _onNoInternet;
    engine::Handle _onDone;
    bool _isDownloading = false;
    // Begins at the full delay, not at zero, and follows the constant when that is changed.
    int _frameCounter = UPDATE_DELAY;
};

}  // namespace app
