/*
 * Decides whether a free offer holds by joining two conditions: a stored flag that is still on,
 * and a quest, or one step of it, that is running. Using an offer turns its flag off, so it stays
 * off even while the quest goes on.
 */
#include "game/stations/upgrades/FreeUpgrade.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"
#include "game/quests/core/QuestsChecker.h"

namespace stations {

using quests::QuestsChecker;

static constexpr const char *ForWaterCatcher = "Speed.Up.Water.FreeUpgrade",
                            *ForWorkbench = "Speed.Up.Workbench.FreeUpgrade",
                            *ForLaboratory = "Speed.Up.Laboratory.FreeUpgrade";

// A key that was never written counts as on, so offers need no setup.
bool FreeUpgrade::IsOn(const char* key) const { return _store.GetBool(key, true); }
bool FreeUpgrade::IsFreeForCampfire() const {
    return IsOn(ForCampfire) && QuestsChecker::IsQuestRun("CampfireUpgrade");
}
bool FreeUpgrade::IsFreeForWaterCatcher() const {
    return IsOn(ForWaterCatcher) && QuestsChecker::IsQuestRun("FindVillage");
}
bool FreeUpgrade::IsFreeForWorkbench() const { return IsOn(ForWorkbench) && QuestsChecker::IsQuestRun("CraftRope"); }
bool FreeUpgrade::IsFreeForLaboratory() const {
    return IsOn(ForLaboratory) && QuestsChecker::IsQuestStepRun("CureShadow", 0);
}
bool FreeUpgrade::IsFree(bool cooks) const {
    return IsFreeForWaterCatcher() || IsFreeForWorkbench() || (cooks && IsFreeForLaboratory());
}

void FreeUpgrade::DisableFor(const std::string& station) {
    // The names are those of stations, and any other name changes nothing.
    if (station == "RainCatcher") Disable(ForWaterCatcher);
    if (station == "Workbench") Disable(ForWorkbench);
    if (station == "Laboratory") Disable(ForLaboratory);
}
void FreeUpgrade::Disable(const char* key) {
    _store.SetBool(key, false);
    // Saved at once, so that a used offer doesn't come back after a restart.
    _store.Save();
}

}  // namespace stations

SERVICE(stations::FreeUpgrade)
