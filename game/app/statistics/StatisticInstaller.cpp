#include "game/app/statistics/StatisticInstaller.h"

#include "engine/scene/ComponentType.h"
#include "game/app/signals/StatisticsSignals.h"
#include "game/framework/observables/Observable.h"

namespace app {

class StatisticsManager;

void StatisticInstaller::InstallBindings() {
    Declare<StatisticsInc, StatisticsAdd, StatisticsSet, StatisticEvent, StatisticsChange, StatisticsHappened>();
    Bind<StatisticsManager>().AtStart();
    Bind<framework::ObserverManager>();
}

}  // namespace app

INSTALLER(app::StatisticInstaller)
