/*
 * Names the buttons while the activity in front is the one with the right icon. The two signals
 * merely switch the polling on and off; while it is on, each tick works out the name and tells the
 * hud and the panel just when it differs from the last one sent.
 */
#include "game/chains/dormant/ActionButtonHelper.h"

#include "engine/container/Service.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/activities/IActivity.h"
#include "game/actions/hud/HudControlsManager.h"
#include "game/building/replace/ReplacePanelManager.h"
#include "game/building/replace/ReplaceSignals.h"

#include <utility>

namespace chains {

ActionButtonHelper::ActionButtonHelper(actions::ActivityController& activities, actions::HudControlsManager& hud,
                                       building::ReplacePanelManager& replace, building::ReplaceSignals& signals)
    : _activities(activities), _hud(hud), _replace(replace) {
    signals.CraftBuilding.Listen(this, [this] { _isPaused = false; });
    signals.ResetReplace.Listen(this, [this] { _isPaused = true; });
}

void ActionButtonHelper::Tick() {
    if (_isPaused) return;
    const auto& slots = _activities.ActiveActivities();
    // With another kind of activity in front the cast gives null, which is handled like no
    // activity.
    const auto* build = slots.empty() ? nullptr : dynamic_cast<const actions::IActivityNonThing*>(slots.front());
    const std::string uid = build && build->Icon() == "function_icon_01" ? "Action" : "";
    if (std::exchange(_uid, uid) == uid) return;
    _hud.SetInteractable(uid);
    _replace.SetInteractable(uid);
}

}  // namespace chains

SERVICE(chains::ActionButtonHelper)
