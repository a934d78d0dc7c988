#include "game/building/replace/ReplacePanelManager.h"

#include "engine/input/Keys.h"
#include "engine/scene/ComponentType.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/hud/HudControlsManager.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/app/startup/ApplicationProxy.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace building {

void ReplacePanelView::Listen(engine::Callback<> cancel, engine::Callback<> rotate, engine::Callback<> replace) {
    _cancel->Listen(cancel);
    _rotate->Listen(std::move(rotate));
    _replace->Listen(std::move(replace));
    _onCancel = std::move(cancel);
}
void ReplacePanelView::Unlisten() {
    for (const auto& each : {_cancel, _rotate, _replace}) each->Unlisten();
    _onCancel = {};
}

void ReplacePanelView::Update() {
    if (_onCancel && GetWorld().Get<engine::BackKey>().Take()) _onCancel();
}

ReplacePanelManager::ReplacePanelManager(ReplacePanelView* view, ReplacePanelManagerNeeds needs)
    : Extends(view), ReplacePanelManagerNeeds(needs) {
    if (!_view) return;
    _replaceSignals.CraftBuilding.Listen(this, &ReplacePanelManager::OnCraft);
    _replaceSignals.ResetReplace.Listen(this, &ReplacePanelManager::OnReset);
    _application.OnAppFoldWithoutAd().Watch(this, [this](bool folded) {
        if (folded && _view->Object().Active()) Close();
    });
}
void ReplacePanelManager::Attach(engine::Transform& parent) {
    if (!_view) return;
    _view->Attach(parent);
    _view->Show(false);
}
void ReplacePanelManager::Listen() {
    if (!_view) return;
    _view->Listen({this, &ReplacePanelManager::Close}, {this, [this] { _rotate.Fire(); }},
                  {this, [this] { _pressButton.Fire(actions::TypeButtons::First); }});
}

void ReplacePanelManager::OnCraft() {
    _view->Show(true);
    _statisticsAdd.Fire("window.open.replace", 1);
    _openWindow.Fire("Build", true);
}
void ReplacePanelManager::OnReset() {
    _view->Show(false);
    _arms.Disable();
    _statisticsAdd.Fire("window.close.replace", 1);
    _openWindow.Fire("Build", false);
}
void ReplacePanelManager::Close() { _replaceSignals.ResetReplace.Fire(); }

}  // namespace building

COMPONENT(building::ReplacePanelView)
STAND_IN(building::ReplacePanelManager)
