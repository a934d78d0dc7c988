/*
 * Runs the recall hook from drawing it to calling the portal. The Enable signal leads to Show,
 * which puts the tool in his hands; Act then asks Summon for the portal and plays the matching arm
 * animation. Coming back to the raft, by either signal, puts the hook away.
 */
#include "game/world/recall/RecallHook.h"

#include "engine/container/Service.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/arms/ArmsUtil.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/offers/missing/EnergyOfferManager.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/recall/RecallSettings.h"
#include "game/world/recall/RecallSignals.h"
#include "game/world/zones/ZoneSignals.h"

namespace actions {

constexpr const char* Tool = "ZarrowHook";

RecallHook::RecallHook(RecallHookNeeds needs) : RecallHookNeeds(needs) {
    _enableRecall.Listen(this, &RecallHook::Show);
    _upToRaft.Listen(this, [this](const std::string&) { Disable(); });
    _playerOutRaft.Listen(this, [this](bool out) {
        if (!out) Disable();
    });
    // If the arm routine breaks off, this clears _isUse, which would otherwise keep Act from
    // working again.
    _arms.OnRoutineEndFallBack().Listen(this, [this] { _isUse = false; });
}

void RecallHook::Show() {
    _isLifting = _isHolding = true;
    _arms.Disable();
    _arms.Draw(Tool, {this, [this](int) { _isLifting = false; }});
}
void RecallHook::Refresh() {
    // Something else may have taken the arms while the hook counts as held, so it is drawn again.
    if (_isHolding && _arms.CurrentName() != Tool) Show();
}
void RecallHook::Disable() {
    _isHolding = _isLifting = false;
    _isUse = false;
}

bool RecallHook::Act(items::Cell*) {
    if (app::BlockMechanicsService::IsBlocked(app::EMechanic::Recall)) return _alertsShow.Fire("After.Tutorial"), true;
    if (!_isHolding || _isLifting || IsUse()) return false;
    // The tool is only drawn again here; the portal needs another Act once the lifting is over.
    if (_arms.CurrentName() != Tool) return Show(), false;
    _isUse = true;
    const bool comes = Summon();
    ArmsUtil::UseRecallHook(_arms, comes, {this, [this, comes] {
                                               _isUse = false;
                                               if (comes) Disable();  // his hand is free again
                                           }});
    return true;
}

// Stamina is taken only if the portal comes, and in the same frame.
bool RecallHook::Summon() {
    const int cost = _settings.RecallCost();
    if (_stamina.GetCurrent() < cost) {
        // With a limit of 3, the first two failures show the alert and the third brings the offer.
        // So does each later one, until a recall succeeds and clears the count.
        ++_failedRecalls < _settings.FailedRecallsBeforeOffer() ? _alertsShow.Fire("NoStamina") : OfferStamina();
        return false;
    }
    // A refused portal costs nothing and leaves the count of failures as it was.
    if (!_recall.TrySummonRecallPoint()) return false;
    _failedRecalls = 0;
    _stamina.Spend(cost);
    if (const items::Item* stamina = _items.Get("CraftStamina")) _addItemMessage.Fire(stamina->Uid, -cost);
    return true;
}
void RecallHook::OfferStamina() {
    _windows.Window<offers::EnergyOfferManager, offers::EnergyOfferData>().Fire(
        {.AnalyticPlacement = "Recall",
         .MaxPrice = _settings.RestoreToMaxCostForOneStamina() * (_stamina.GetMax() - _stamina.GetCurrent()),
         .PortionSize = _settings.RestorePortionSize()});
}

}  // namespace actions

SERVICE(actions::RecallHook)
