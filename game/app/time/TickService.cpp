#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/Installer.h"
#include "game/app/server/GetServerTime.h"
#include "game/framework/time/TimeProviders.h"
#include "game/framework/utilities/D.h"

namespace app {

// The local clock, for all that takes time.
class TickService final : public engine::Implements<framework::ITickService, engine::IInitializable> {
public:
    TickService(framework::BaseTimeProvider& localTimeProvider, GetServerTime& serverTimeProvider)
        : _localTimeProvider(localTimeProvider), _serverTimeProvider(serverTimeProvider) {}
    void Initialize() override;
    std::int64_t GetTick() const override { return _localTimeProvider.GetTicks(); }
    float ConvertToUpt(float speedPerSecond) const override {
        return speedPerSecond / framework::BaseTimeProvider::TicksPerSecond;
    }
    float ConvertToSecond(std::int64_t ticks) const override {
        return float(framework::BaseTimeProvider::GetSecond(ticks));
    }
    std::int64_t ConvertToTick(float seconds) const override {
        return framework::BaseTimeProvider::GetTicks(double(seconds));
    }

private:
    framework::BaseTimeProvider& _localTimeProvider;
    GetServerTime& _serverTimeProvider;
};

// Nothing here counts by the server's clock: it is asked so that a server that can't be reached is noted at the start.
void TickService::Initialize() {
    _serverTimeProvider.GetTime({this, [](std::int64_t, TopTableIOResult result) {
                                     if (result != TopTableIOResult::Ok)
                                         framework::D::ErrorFormat("[{0}] can not get tick form server [{1}]",
                                                                   "TickService", engine::ToText(result));
                                 }});
}

class TickServiceInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<TickService>().Unnamed(); }
};

}  // namespace app

SERVICE(app::TickService)
INSTALLER(app::TickServiceInstaller)
