/*
 * Asks whether the player wants to refill hunger or thirst for a video, and does it when the video
 * calls back. Ask finds the status and puts the question, its yes leads to ShowVideo, and the
 * reward is applied in the callback there. A refusal changes no status.
 */
#include "game/player/dormant/StatusRestore.h"

#include "engine/container/Service.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/scales/ICharacteristicManager.h"

namespace player {

// Neither the controller nor the observers are kept, just the signal and the observer got from
// them.
StatusRestore::StatusRestore(StatusRestoreNeeds needs, ui::WindowsController& windows,
                             framework::ObserverManager& observers)
    : StatusRestoreNeeds(needs),
      _question(windows.Window<ui::YesNoPopupManager, ui::YesNoPopupManagerData>()),
      _isUseActivity(observers.GetObserver<bool>("UseActivity")) {}

void StatusRestore::Ask(const std::string& uid) {
    IStatus* status = _statuses.GetStatus(uid);
    // An unknown uid is passed over silently, and so is a call while "UseActivity" is on.
    if (!status || _isUseActivity->Value()) return;
    _replaceSignals.ResetReplace.Fire();
    // Anything but hunger gets the water question.
    _question.Fire({.Uid = uid == PlayerStatus::HUNGER ? "CannedVideo" : "WaterVideo",
                    .OnYes = {this, [this, status] { ShowVideo(*status); }}});
}
void StatusRestore::ShowVideo(IStatus& status) {
    // The status is held by reference through both the question and the video, so it has to
    // outlive them.
    _advertiseShow.ShowVideo("restoring", {this, [this, &status] {
                                               status.TimerAdv = 0;
                                               // The amount is the status's full Maximum, whatever
                                               // its value was when the question came up.
                                               _characteristics.Change(status.Uid(),
                                                                       {EffectType::increment, status.Maximum(),
                                                                        status.Regenerate(), "restoring"});
                                               _analytics.StatusRestore(status.Uid());
                                           }});
}

}  // namespace player

SERVICE(player::StatusRestore)
