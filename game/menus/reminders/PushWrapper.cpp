#include "game/menus/reminders/PushWrapper.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/device/Notifications.h"
#include "engine/scene/Installer.h"
#include "engine/time/Date.h"
#include "game/framework/time/TimeProviders.h"
#include "game/framework/utilities/D.h"
#include "game/menus/reminders/PushSystem.h"

namespace menus {
namespace {

constexpr const char *Icon = "default_icon", *DEFAULT_CHANNEL_ID = "default_channel";

using framework::D;

engine::Date At(std::int64_t ticks) { return engine::Date::Of(ticks); }

}  // namespace

std::string PushWrapper::SendPush(const std::string& title, const std::string& message, std::int64_t delay) {
    const std::int64_t now = _baseTimeProvider.GetTicks();
    const std::string id = _pushProvider.SendPush(title, message, now + delay, Icon);
    engine::Log(engine::Format("[{0}] push id [{1}] now [{2}] ticks delay [{3}] fire time [{4}]", "PushWrapper", id,
                               At(now), delay, At(now + delay)));
    return id;
}
void PushWrapper::SendPush(int id, const std::string& title, const std::string& message, std::int64_t delay) {
    const std::int64_t now = _baseTimeProvider.GetTicks();
    _pushProvider.SendPush(id, title, message, now + delay, Icon);
    engine::Log(engine::Format("[{0}] push explicit id [{1}] now [{2}] ticks delay [{3}] fire time [{4}]",
                               "PushWrapper", id, At(now), delay, At(now + delay)));
}

void PushAndroidProvider::Initialize() {
    if (_notifications.HasChannel(DEFAULT_CHANNEL_ID)) return;
    engine::Log(engine::Format("[PushAndroidProvider] Register notification channel [{0}]", DEFAULT_CHANNEL_ID));
    _notifications.AddChannel({DEFAULT_CHANNEL_ID, "Default Channel", "Generic notifications"});
}
std::string PushAndroidProvider::SendPush(const std::string& title, const std::string& message, std::int64_t fireTime,
                                          const std::string& icon) {
    const int id = _notifications.ScheduleNew({0, title, message, icon, DEFAULT_CHANNEL_ID, fireTime});
    D::LogFormat("[{0}] send push id [{1}] title [{2}] message [{3}] fire time [{4}]", "PushAndroidProvider", id, title,
                 message, At(fireTime));
    return engine::ToText(id);
}
void PushAndroidProvider::SendPush(int id, const std::string& title, const std::string& message, std::int64_t fireTime,
                                   const std::string& icon) {
    _notifications.Schedule({id, title, message, icon, DEFAULT_CHANNEL_ID, fireTime});
    D::LogFormat("[{0}] send push explicit id [{1}] title [{2}] message [{3}] fire time [{4}]", "PushAndroidProvider",
                 id, title, message, At(fireTime));
}
void PushAndroidProvider::CancelPush(int id) {
    using enum engine::NotificationStatus;
    const engine::NotificationStatus status = _notifications.Status(id);
    if (status != Scheduled && status != Delivered) return;
    _notifications.Cancel(id);
    D::LogFormat("[{0}] cancel push id [{1}] status [{2}]", "PushAndroidProvider", id, status);
}
void PushAndroidProvider::CancelPushes() {
    _notifications.CancelAll();
    D::Log("[PushAndroidProvider] cancel all pushes");
}

class PushInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<PushSystem>();
        Bind<PushWrapper>();
        Bind<PushAndroidProvider>().Order(-5);  // the channel is there before anything is sent
    }
};

}  // namespace menus

SERVICE(menus::PushWrapper)
SERVICE(menus::PushAndroidProvider)
INSTALLER(menus::PushInstaller)
