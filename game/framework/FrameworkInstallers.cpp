#include "game/framework/FrameworkInstallers.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "game/framework/time/TimeProviders.h"
#include "game/framework/time/TimersManager.h"
#include "game/framework/time/Timestamps.h"

namespace framework {

void TimeStampsInstaller::InstallBindings() {
    Declare<OnTimeFetched>();
    Bind<EpochLinuxTimeParser>().As<ITimestampParser>();
    Bind<MockTimestamp>();
}

void TimeInstaller::InstallBindings() {
    Bind<ServerTimeProvider>().As<BaseTimeProvider, engine::IInitializable>();
    Bind<DateTimeProvider>().As<DateTimeProvider>();
    Bind<TimeExit>();
}

void TimersInstaller::InstallBindings() {
    Bind<TimersManager>();
    if (auto timers = GetWorld().Get<engine::Resources>().Table<Timers>("Timers")) GetContainer().Bind(timers);
}

}  // namespace framework

INSTALLER(framework::TimeStampsInstaller)
INSTALLER(framework::TimeInstaller)
INSTALLER(framework::TimersInstaller)
