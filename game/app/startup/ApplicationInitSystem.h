#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

namespace ads {
class AdvertiseManager;
class ConsentProxy;
}  // namespace ads
namespace engine {
class Device;
class Later;
class Notifications;
}  // namespace engine

namespace app {

struct IProxyDownloadService;

// Starts, once a run, what depends on the player's system: adverts, the check of the assets, the question for consent.
class ApplicationInitSystem final : public engine::Implements<engine::IInitializable, engine::IDisposable> {
public:
    static constexpr float DELAY_FOR_ATT_REQUEST = 0.5f;

    ApplicationInitSystem(IProxyDownloadService& downloadService, ads::AdvertiseManager& advertiseManager,
                          ads::ConsentProxy& consentProxy, engine::Device& device, engine::Later& later,
                          engine::Notifications& notifications);
    void Initialize() override;
    void Dispose() override { _disposable.Clear(); }
    void SendMessageLoadingComplete();

private:
    void DoPlatformDependedAction();
    void OnIdentifiersInitialized();

    IProxyDownloadService& _downloadService;
    ads::AdvertiseManager& _advertiseManager;
    ads::ConsentProxy& _consentProxy;
    engine::Device& _device;
    engine::Later& _later;
    engine::Notifications& _notifications;
    engine::Bag _disposable;
};

}  // namespace app
