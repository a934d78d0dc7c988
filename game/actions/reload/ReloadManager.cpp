/*
 * Runs the countdown of a reload, judges the press meant to cut it short, and shows both beside
 * the ammo count. Each Tick reads the weapon's values from _activityController, works out
 * _leftToReload as a share that falls from 1 to 0, and reports the state back before drawing it.
 * OnSkipActiveZone only changes _noReload or _timeToReload, so a press takes effect in the next
 * Tick.
 */
#include "game/actions/reload/ReloadManager.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/activities/ActivitySignals.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/items/table/Item.h"
#include "game/ui/windows/PauseSettings.h"

#include <algorithm>

namespace actions {

void ReloadView::SetReloading(float left, bool noReload) {
    const bool on = left > 0;
    _circleGroup->SetActive(on);
    _textReloadGroup->SetActive(on && !noReload);
    if (!on) return;
    // The rings fill as the share shrinks: with 0.25 left they are 0.75 full and the marker stands
    // at 90 degrees.
    for (const auto& each : {_ringFilled, _ringNoReload, _circleFilled}) each->SetFillAmount(1 - left);
    _ringFilled->Object().SetActive(!noReload);
    _ringNoReload->Object().SetActive(noReload);
    _markerTransform->SetLocalEulerAngles({0, 0, left * 360});
}
void ReloadView::ShowAmmo(bool on) { _ammoGroup->SetActive(on); }
void ReloadView::SetAmmo(int ammo, int capacity) {
    _ammo->SetText(engine::ToText(ammo));
    _magazineCapacity->SetText(capacity ? engine::ToText(capacity) : std::string());
}

ReloadManager::ReloadManager(ReloadView* view, ReloadManagerNeeds needs) : Extends(view), ReloadManagerNeeds(needs) {
    _skipActiveZone.Listen(this, &ReloadManager::OnSkipActiveZone);
    _pauseSettings.Listen(this, &ReloadManager::OnPause);
    // Without a view the countdown still runs. The listeners below use _view unchecked, so they
    // must not be registered then.
    if (!_view) return;
    _activityController.OnActivityIconChanged().Listen(this, &ReloadManager::OnActivityIconChange);
    _replaceSignals.InitReplace.Listen(this, [this] { _view->ShowAmmo(false); });
    _replaceSignals.CraftBuilding.Listen(this, [this] { _view->ShowAmmo(false); });
    _replaceSignals.ResetReplace.Listen(this, &ReloadManager::OnActivityIconChange);
    OnActivityIconChange();
}
void ReloadManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    if (_view) _view->GetTransform().SetFirstSibling();
}

// An empty magazine that asks for it is filled in its time, any other at once.
void ReloadManager::Tick() {
    if (_isPause) return;
    int ammo = 0, capacity = 0;
    bool needToReload = false;
    const float before = _reloadTime;
    _activityController.GetWeaponParameters(_reloadTime, ammo, needToReload, capacity);

    const bool wants = capacity != 0 && needToReload;
    if (!wants || _reloadTime != before) _timeToReload = 0, _noReload = false;  // another gun begins anew
    // Zero means not started, so the end is set once and then kept. Begun at 100 with a reload
    // time of 2 it is 102, and at 101 the share left is 0.5.
    if (wants && _timeToReload == 0) _timeToReload = _clock.Game() + _reloadTime;
    _leftToReload =
        wants && _reloadTime > 0 ? std::max(0.f, static_cast<float>(_timeToReload - _clock.Game()) / _reloadTime) : 0;
    const bool isReloading = _leftToReload > 0;
    if (!isReloading) _noReload = false;
    // Reached both when a countdown has run out and when an empty magazine never asked for one. A
    // reload time of 0 gives a share of 0 and so gets here in the same Tick.
    if (capacity != 0 && ammo == 0 && !isReloading) _activityController.RefreshAmmo();
    _activityController.SetIsReloading(isReloading);
    if (!_view) return;
    _view->SetReloading(_activityController.IsReload() ? _leftToReload : 0, _noReload);
    _view->SetAmmo(_activityController.GetAmmo(), _activityController.GetMagCapacity());
}

void ReloadManager::OnSkipActiveZone() {
    constexpr float zone = 0.35f;     // too late, and too early
    constexpr double aMoment = 0.25;  // seconds in which he still means to shoot
    // The reload began at _timeToReload - _reloadTime. If that was 100, a press before 100.25 is
    // ignored and spoils nothing.
    const bool hasSeenIt = _clock.Game() >= _timeToReload - _reloadTime + aMoment;
    if (_leftToReload < zone || _noReload || !hasSeenIt) return;
    // A share above 0.65 is too early and spoils the chance; from 0.35 to 0.65 the end is moved to
    // now, so the next Tick finds nothing left. Below 0.35 the press was already ignored above.
    if (_leftToReload > 1 - zone)
        _noReload = true;
    else
        _timeToReload = _clock.Game();
}
void ReloadManager::OnPause(bool isPause) {
    // A repeated signal with the same value is dropped; otherwise a second pause would overwrite
    // _beginPause and the end would be moved by too little.
    if (std::exchange(_isPause, isPause) == isPause) return;
    if (isPause)
        _beginPause = _clock.Game();
    else if (_timeToReload != 0)
        _timeToReload += _clock.Game() - _beginPause;
}

void ReloadManager::OnActivityIconChange() {
    const std::vector<bool> shoots = _activityController.IsAmmo();
    const bool isBuilding = building::ReplaceSignals::IsReplace;
    // During a reload the ammo group is left as it is. Otherwise it shows only outside building,
    // and when the first entry of the list is true.
    if (!_activityController.IsReload()) _view->ShowAmmo(!isBuilding && !shoots.empty() && shoots[0]);
}

}  // namespace actions

COMPONENT(actions::ReloadView)
SERVICE(actions::ReloadManager)
