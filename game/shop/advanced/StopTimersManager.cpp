#include "game/shop/advanced/StopTimersManager.h"

#include "engine/core/Find.h"
#include "engine/scene/Installer.h"
#include "game/framework/time/TimeProviders.h"

namespace shop {

std::int64_t StopTimersSettings::GetTime(const std::string& uid) const {
    const auto* own = engine::FindBy(_nonStandardTimerTicks, &StopTimerSaveValue::Uid, uid);
    return own ? own->Time
               : framework::BaseTimeProvider::GetTicks(static_cast<std::int64_t>(_standardTimerHours) * 60 * 60);
}

void StopTimersManager::Start(const std::string& uid) {
    engine::FindOrAdd(_list->List, &StopTimerSaveValue::Uid, uid).Time = _time.GetTicks() + _settings.GetTime(uid);
    _list.Save();
}
std::int64_t StopTimersManager::GetCurrentTime(const std::string& uid) {
    const StopTimerSaveValue* timer = engine::FindBy(_list->List, &StopTimerSaveValue::Uid, uid);
    if (!timer) return 0;
    const std::int64_t left = timer->Time - _time.GetTicks();
    if (left > _settings.GetTime(uid)) return Start(uid), GetCurrentTime(uid);  // the device's clock was set back
    if (left > 0) return left;
    std::erase(_list->List, StopTimerSaveValue(*timer));
    _list.Save();
    return 0;
}

class StopTimersInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<StopTimersManager>().Unnamed();
        Bind<StopTimersSettings>();
    }
};

}  // namespace shop

SERVICE(shop::StopTimersManager)
TABLE(shop::StopTimersSettings, "StopTimersSettings")
INSTALLER_OF("Game", shop::StopTimersInstaller)
