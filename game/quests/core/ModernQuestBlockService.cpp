#include "game/quests/core/ModernQuestBlockService.h"

#include "game/quests/core/QuestsChecker.h"

namespace quests {
namespace {

bool Runs(const char* quest) { return QuestsChecker::IsQuestRun(quest); }
bool IsDone(const char* quest) { return QuestsChecker::IsQuestCompleted(quest); }
// True also while the quest's prize waits in the journal.
bool HasBegun(const char* quest) { return QuestsChecker::HasQuestBegun(quest); }

}  // namespace

using Gates = ModernQuestBlockService;

bool Gates::CanShowFuelOffer() { return IsDone("StartFindKidnapped"); }
bool Gates::NeedFlyRotateStatistics() { return Runs("LearnFlightMove"); }
bool Gates::IsSanctuaryActive() { return IsDone("SearchHome"); }
bool Gates::CanPickUpFirstSkull() { return Runs("SearchHome"); }
bool Gates::CanShowPerksTab() { return HasBegun("LearnPerk"); }
bool Gates::CanShowRateUs() { return IsDone("RecallToLocation"); }
bool Gates::IsFreeSkill() { return Runs("LearnSkill"); }
bool Gates::CanShowTreasureHud() { return HasBegun("SearchHome"); }

}  // namespace quests
