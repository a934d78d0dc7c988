/*
 * Swaps two objects once a statistic is above zero. Awake first looks at what is already recorded
 * and switches at once if it can; otherwise it waits for either of two signals to name the key.
 */
#include "game/loot/locks/ChangeEnableOnStatistic.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/app/statistics/GameDataChange.h"
#include "game/app/statistics/GameDataSaver.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"

namespace loot {

void ChangeEnableOnStatistic::Awake() {
    const std::string& trigger = _triggerStatArg1;
    if ((_saver && _saver->Get(trigger) > 0) || (_statistics && _statistics->GetEntry(trigger).Total > 0))
        return Switch();
    const auto hear = [this](const std::string& key, int) {
        if (key == _triggerStatArg1) Switch();
    };
    if (_change) _change->Listen(this, hear);
    if (_happened) _happened->Listen(this, hear);
}
void ChangeEnableOnStatistic::Switch() {
    if (_disable) _disable->SetActive(false);
    if (_enable) _enable->SetActive(true);
    // The component goes with the switch, so nothing here turns it back.
    Destroy();
}

}  // namespace loot

COMPONENT(loot::ChangeEnableOnStatistic)
