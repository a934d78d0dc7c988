/*
 * Keeps the list of done condition keys free of repeats and saves it only when an addition or
 * removal has really changed it.
 */
#include "game/worldmap/base/StationUpgradeConditionsSaver.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"

namespace worldmap {

using Value = StationUpgradeConditionSaveValue;

bool StationUpgradeConditionsSaver::Contains(const std::string& key) const {
    return engine::FindBy(*_doneConditions, &Value::Done, key);
}
void StationUpgradeConditionsSaver::AddDoneCondition(const std::string& key) {
    if (Contains(key)) return;
    _doneConditions->push_back({key});
    _doneConditions.Save();
}
void StationUpgradeConditionsSaver::RemoveDoneCondition(const std::string& key) {
    // std::erase returns how many entries it removed, so an unknown key causes no save.
    if (std::erase(*_doneConditions, Value{key})) _doneConditions.Save();
}

}  // namespace worldmap

SERVICE(worldmap::StationUpgradeConditionsSaver)
