#include "game/chains/guides/ShowMarkersFingersManager.h"
#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/guides/FingerSignals.h"
#include "game/chains/guides/FingersFTUEData.h"
#include "game/markers/scene/MarkerHintSignals.h"

namespace chains {

ShowMarkersFingersManager::ShowMarkersFingersManager(FingersFTUEData& fingers, RunFinger& runFinger,
                                                     app::StatisticsHappened& statisticsHappened,
                                                     markers::SelectMarkerHint& selectMarkerHint) {
    for (const FingersFTUEValue& each : fingers.Data)
        if (each.ButtonUid.find(MARKERS) != std::string::npos) _myKeys.push_back(each);
    statisticsHappened.Listen(this, [this, &selectMarkerHint](const std::string& key, int) {
        for (const FingersFTUEValue& each : _myKeys)
            if (FingersFTUEData::NeedFinish(each, key)) selectMarkerHint.Fire(each.ButtonUid, false);
        for (const FingersFTUEValue& each : _myKeys)
            for (const FingersFTUEEvent& event : each.Events)
                if (event.StartKey == key) selectMarkerHint.Fire(each.ButtonUid, true);
    });
    runFinger.Listen(this, [&selectMarkerHint](const RunFingerValue& asked) {
        if (asked.Uid.starts_with(MARKERS)) selectMarkerHint.Fire(asked.Uid, true);
    });
}

}  // namespace chains

SERVICE(chains::ShowMarkersFingersManager)
