#include "game/chains/dormant/InteractableStarter.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/dormant/InteractableSignals.h"

#include <utility>

namespace chains {

std::string InteractableStarterData::GetPathForStart(const std::string& key) const {
    const InteractableValue* row = engine::FindBy(_data, &InteractableValue::StartKey, key);
    return row ? row->SelectorPath : "";
}
std::string InteractableStarterData::GetPathForEnd(const std::string& key) const {
    const InteractableValue* row = engine::FindBy(_data, &InteractableValue::EndKey, key);
    return row ? row->SelectorPath : "";
}

void InteractableStarter::Listen() {
    if (!std::exchange(_isListen, true)) _statisticsChange.Listen(this, &InteractableStarter::OnStatChange);
}
void InteractableStarter::OnStatChange(const std::string& key) {
    if (const std::string path = _data.GetPathForStart(key); !path.empty()) return _select.Fire(path);
    if (const std::string path = _data.GetPathForEnd(key); !path.empty()) _deselect.Fire(path);
}

}  // namespace chains

TABLE(chains::InteractableStarterData, "InteractableStarterData")
SERVICE(chains::InteractableStarter)
