/*
 * Runs the kit's window: tabs switch its pages, and the buttons on the page of windows open what
 * the game shares. A tapped button sends the name of its scene object through the view's callback
 * to the manager, which looks it up in _openings and runs the action found there. The constructor
 * fills that table, so Listen can be called once the manager exists. The name of a button and its
 * key in the table must therefore be equal.
 */
#include "game/ui/kit/KitWindow.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/alerts/AlertData.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/kit/KitPopups.h"
#include "game/ui/popups/AlertAttentionPopup.h"
#include "game/ui/popups/Countdown.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/widgets/ActionButtons.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

namespace ui {

void KitView::Listen(engine::Callback<const std::string&> open) {
    _tabs->Listen({this, &KitView::ShowPage});
    // Inactive buttons are included, as the page may be hidden at this moment. Those with a hint
    // are left out, so their names never reach the manager.
    for (auto* button : _windows->GetAllBelow<UISimpleButton>(engine::Inactive::Include))
        if (!button->Get<HintStatusComponent>()) button->Listen(open, button->Object().Name());
}
void KitView::Unlisten() {
    _tabs->Unlisten();
    // The same filter as in Listen, so that exactly the buttons connected there are released.
    for (auto* button : _windows->GetAllBelow<UISimpleButton>(engine::Inactive::Include))
        if (!button->Get<HintStatusComponent>()) button->Unlisten();
}
// The name serves both as the tab's key and as the name of the page object. A name that fits no
// page hides them all. The frame goes away on "Hud" only.
void KitView::ShowPage(const std::string& name) {
    _tabs->SetSwitch(name);
    for (auto& page : _pages) page->SetActive(page->Name() == name);
    _frame->SetActive(name != "Hud");
}

KitWindowManager::KitWindowManager(KitView* view, engine::All<IHud> panels, WindowsController& windows,
                                   WindowsOpenSequencer& sequencer, AlertsShow& alertsShow, AlertsHide& alertsHide,
                                   Shading* shading)
    : Extends(view, std::move(panels)), _view(view) {
    // These three are looked up once and copied into the actions below. The other popups are
    // looked up at each tap through the controller, which has to outlive this manager.
    const auto ask = windows.Window<YesNoPopupManager, YesNoPopupManager::Data>();
    const auto attention = windows.Window<AlertAttentionPopupManager, std::string>();
    const auto countdown = windows.Window<CountdownManager, CountdownManager::Data>();
    _openings["Ask"] = [=] { ask.Fire({.Uid = "Leave"}); };
    _openings["Attention"] = [=] { attention.Fire("InventoryFull"); };
    _openings["Countdown"] = [=] { countdown.Fire({CountdownManager::Place::Start}); };
    _openings["OneButton"] = [&windows] { windows.Window<KitOneButton>().Fire(); };
    _openings["TwoButtons"] = [&windows] { windows.Window<KitTwoButtons>().Fire(); };
    _openings["Counted"] = [&windows] { windows.Window<KitCounted>().Fire(); };
    _openings["Queue"] = [&sequencer] {  // the second waits until the first is closed
        sequencer.AddInQueue<AlertAttentionPopupManager, std::string>("InventoryFull");
        sequencer.AddInQueue<YesNoPopupManager, YesNoPopupManager::Data>({.Uid = "Leave"});
    };
    // The way back is given as the callback of the first fade, so that it follows it and does not
    // start at once beside it.
    _openings["Fade"] = [shading] {
        shading->ShowFromLight({shading, [shading] { shading->ShowFromDark({}, 1); }}, 1);
    };
    // The first entry spells out std::pair so that the rest can be bare braces. The ids are
    // pointers to literals, so the copies kept in the actions stay valid after the loop.
    for (const auto& [name, uid] : {std::pair("News", "InventoryFull"),
                                    {"Flash", "Fuel.Finish"},
                                    {"Need", "Thirst0"},
                                    {"Danger", "MonsterAttack"}})
        _openings[name] = [&alertsShow, uid] { alertsShow.Fire(uid); };
    // Hiding goes by type and not by id, so it needs no memory of which alert was fired.
    _openings["Hide"] = [&alertsHide] {
        for (const AlertTypes type :
             {AlertTypes::First, AlertTypes::FirstFlash, AlertTypes::Second, AlertTypes::SecondPermanent})
            alertsHide.Fire(type);
    };
}

void KitWindowManager::Listen() {
    PanelWindowManager::Listen();
    _view->Listen({this, &KitWindowManager::Open});
}
void KitWindowManager::Open(const std::string& name) {
    // A name without an entry is ignored.
    if (const auto opening = _openings.find(name); opening != _openings.end()) opening->second();
}

}  // namespace ui

COMPONENT(ui::KitView)
SERVICE(ui::KitWindowManager)
SERVICE(ui::KitOneButton)
SERVICE(ui::KitTwoButtons)
SERVICE(ui::KitCounted)
TRAIT(ui::KitWindowManager, ui::IsSequenceAllowed())
