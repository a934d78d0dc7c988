#include "game/building/replace/ReplacePanelManager.h"

#include "engine/scene/SceneObject.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/hud/HudControlsManager.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/startup/ApplicationProxy.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/limits/LimitsManager.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/places/ChangeModeBuilder.h"
#include "game/building/preview/INewBuildPreview.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/craft/crafting/CraftSignals.h"
#include "game/items/storage/Cell.h"
#include "game/items/table/Items.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/OpenedSignals.h"

namespace building {

ReplacePanelManager::ReplacePanelManager(ReplacePanelView* view, ReplacePanelManagerNeeds needs)
    : Extends(view), ReplacePanelManagerNeeds(needs) {
    if (!_view) return;
    _replaceSignals.InitReplace.Listen(this, &ReplacePanelManager::OnInit);
    _replaceSignals.CraftBuilding.Listen(this, &ReplacePanelManager::OnCraft);
    _replaceSignals.ResetReplace.Listen(this, &ReplacePanelManager::OnReset);
    _highlight.Listen(this, &ReplacePanelManager::OnHighLight);
    _choose.Listen(this, &ReplacePanelManager::OnChoose);
    _craftBuilding.Listen(this, [this](items::Cell& crafted, const engine::Callback<>&, const std::function<bool()>&) {
        if (crafted.Thing) TellStory(true);
    });
    _arms.OnRoutineEndFallBack().Listen(this, [this] {
        if (_isLeaving) Close();
    });
    _application.OnAppFoldWithoutAd().Watch(this, [this](bool folded) {
        if (folded && _view->Object().Active()) Close();
    });
}
void ReplacePanelManager::Attach(engine::Transform& parent) {
    if (!_view) return;
    _view->Attach(parent);
    _view->Hide();
}
void ReplacePanelManager::Listen() {
    if (!_view) return;
    _view->Listen({.OnCancel = {this, &ReplacePanelManager::Cancel},
                   .OnRotate = {this, [this] { _rotate.Fire(); }},
                   .OnHoldRotate = {this, [this] { _rotateStep.Fire(); }},
                   .OnReplace = {this, &ReplacePanelManager::Replace},
                   .OnRemove = {this, &ReplacePanelManager::Remove},
                   .OnAutoFinder = {this, &ReplacePanelManager::SwitchAutoFinder},
                   .OnGetForReplace = {this, &ReplacePanelManager::GetForReplace}});
}
void ReplacePanelManager::SetInteractable(const std::string& uid) {
    if (_view) _view->SetInteractable(uid);
}

// --- What happens to pieces ---

void ReplacePanelManager::Open() {
    _isSelectObjectForReplace = _isCarried = false;
    _view->SetAutoFinder(_changeModeBuilder.IsAutoModeEnable());
    _statisticsAdd.Fire("window.open.replace", 1);
    _openWindow.Fire("Build", true);
}
void ReplacePanelManager::OnInit() {
    _isCraftNow = false;
    _view->ShowChoice();
    Open();
}
void ReplacePanelManager::OnCraft() {
    _isCraftNow = true;
    _view->ShowPiece(false);
    Open();
}
void ReplacePanelManager::OnHighLight(bool isSelectable, engine::SceneObject* object) {
    _isSelectObjectForReplace = isSelectable;
    _lastSelectedObjectForReplace = object;
    if (isSelectable) _view->BlinkGetForReplace();
}
void ReplacePanelManager::OnChoose() {
    _isCarried = true;
    _view->ShowPiece(!IsIndestructible());
}
void ReplacePanelManager::OnReset() {
    _isCarried = _isLeaving = false;
    _view->Hide();
    _arms.Disable();
    _statisticsAdd.Fire("window.close.replace", 1);
    _openWindow.Fire("Build", false);
    TellStory(false);
}
// The story hears of the panel only when a new piece is placed.
void ReplacePanelManager::TellStory(bool isOpen) {
    if (std::exchange(_isOpenNow, isOpen) != isOpen) _windowOpened.Fire(engine::TypeOf(*_view).Name(), isOpen);
}

// --- What the buttons do ---

void ReplacePanelManager::GetForReplace() {
    if (_isSelectObjectForReplace)
        _choose.Fire();
    else if (_lastSelectedObjectForReplace)
        _alertsShow.Fire("HoldsOthers");
}
bool ReplacePanelManager::IsIndestructible() const {
    if (!_lastSelectedObjectForReplace) return false;
    if (!_newBuild.IsCanDestroy(_lastSelectedObjectForReplace->Id(), NewBuildKey::Raft_Island)) return true;
    const auto* station = _lastSelectedObjectForReplace->Get<stations::UIStationComponent>();
    return station && _items.Contains(station->Building()) && !_items.Get(station->Building())->IsDesctructable;
}
void ReplacePanelManager::Replace() {
    if (_isCraftNow) return _pressButton.Fire(actions::TypeButtons::Active);
    if (!_isCarried) return;  // the hammer strikes already
    if (!_buildPreview.Settle()) return _limits.ShowCancelAlert();
    _isCarried = false;
    _replace.Fire();
    _view->HideCancel();  // his next press means the next piece
    if (!_arms.Use("Hammer", {this, &ReplacePanelManager::Close})) Close();
}
void ReplacePanelManager::Remove() {
    _transitions.YesNoPopup.Fire({.Uid = app::SaveFlags::SandboxEnabled ? "RemoveInSandbox" : "RemoveConstruction",
                                  .OnYes = {this, [this] {
                                                _remove.Fire();
                                                _replaceSignals.InitReplace.Fire();
                                            }}});
}
void ReplacePanelManager::SwitchAutoFinder() {
    const bool on = !_changeModeBuilder.IsAutoModeEnable();
    _changeModeBuilder.SetAutoModeEnable(on);
    _view->SetAutoFinder(on);
    _alertsShow.Fire(on ? "FreePlaces.Shown" : "FreePlaces.Hidden");  // else he would see it only with the next piece
}
// A new piece for which the hammer falls already is built first.
void ReplacePanelManager::Cancel() {
    if (_isCraftNow && actions::ArmsDrawer::IsAnimate)
        _isLeaving = true;
    else
        Close();
}
void ReplacePanelManager::Close() {
    if (_isSelectObjectForReplace) _highlight.Fire(false, nullptr);
    _replaceSignals.ResetReplace.Fire();
}

}  // namespace building

SERVICE(building::ReplacePanelManagerTransitions)
SERVICE(building::ReplacePanelManager)
