#include "game/chains/triggers/TimeTrigger.h"

#include "game/app/statistics/StatisticsSignals.h"
#include "game/app/statistics/StatisticsValidators.h"
#include "game/chains/engine/ChainSignals.h"
#include "game/player/scales/ScaleSignals.h"

#include <algorithm>
#include <utility>

namespace chains {

void TimeTrigger::Activate() {
    if (std::exchange(_isActive, true)) return;
    if (_events.OfEffects) _characteristicChanged.Listen(this, &TimeTrigger::OnEvent);
    if (_events.OfStatistics) _statisticsHappened.Listen(this, [this](const std::string& key, int) { OnEvent(key); });
}
void TimeTrigger::Deactivate() {
    if (!std::exchange(_isActive, false)) return;
    _characteristicChanged.Unlisten(this);
    _statisticsHappened.Unlisten(this);
}

void TimeTrigger::OnEvent(const std::string& key) {
    const bool opens =
        _events.Rule.empty() ? std::ranges::count(_events.Activate, key) : _validators.IsValid(_events.Rule);
    if (opens || std::ranges::count(_events.Deactivate, key)) _triggerChain.Fire(_chain, opens);
}

}  // namespace chains
