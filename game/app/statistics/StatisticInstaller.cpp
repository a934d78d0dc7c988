#include "game/app/statistics/StatisticInstaller.h"

#include "engine/scene/ComponentType.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/observables/Observable.h"

namespace app {

class CustomStatisticsValidators;
class StatisticsManager;
class StatisticsValidatorsService;

void StatisticInstaller::InstallBindings() {
    Declare<StatisticsInc, StatisticsAdd, StatisticsSet, StatisticEvent, StatisticsChange, StatisticsHappened>();
    Bind<StatisticsManager>().AtStart();
    Bind<framework::ObserverManager>();
}

void StatisticsTriggerInstaller::InstallBindings() {
    Bind<StatisticsValidatorsService>().AtStart();
    Bind<CustomStatisticsValidators>();
}

}  // namespace app

INSTALLER(app::StatisticInstaller)
INSTALLER(app::StatisticsTriggerInstaller)
