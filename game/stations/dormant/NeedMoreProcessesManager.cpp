/*
 * Fills a window that tells how many more processes may begin and leads on to buying more. The
 * first manager reads the counts, writes them into the view once in Show, and passes both buttons
 * through OnClose. The second also shows an icon for each bought process that has a place, and
 * keeps the remaining times fresh in Tick. A flag set at the end of Show and cleared in Unlisten
 * keeps Tick off the view while the window is not shown.
 */
#include "game/stations/dormant/NeedMoreProcessesManager.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/app/time/GameTimer.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/stations/dormant/BuyMoreManager.h"
#include "game/stations/processes/ProcessesManager.h"
#include "game/stations/processes/ProcessesSettings.h"
#include "game/ui/support/UISupport.h"

namespace stations {

// --- The views ---

void NeedMoreIcon::Set(const std::string& icon, const std::string& time) {
    ui::UISupport::SetSprite(_icon.Get(), icon);
    _time->SetText(time);
}
void NeedMoreIcon::SetTimer(const std::string& remaining) { _remaining->SetText(remaining); }

void NeedMoreProcessesView::Set(const Shown& shown) {
    SetCount(shown.Count);
    _noProcesses->SetText(shown.Text), _question->SetText(shown.Question), _cancelText->SetText(shown.Cancel);
    _ok->Object().SetActive(shown.CanBuy);
}
void NeedMoreProcessesView::SetCount(const std::string& count) { _count->SetText(count); }
// The close callback goes to three listeners, so it is copied twice and moved only in the last
// call. Moving it earlier would leave the later ones with an emptied callback.
void NeedMoreProcessesView::Listen(engine::Callback<> onClose, engine::Callback<> onOk) {
    _ok->Listen(std::move(onOk));
    _close->Listen(onClose), _cancel->Listen(onClose);
    ListenClose(std::move(onClose));
}
void NeedMoreProcessesView::Unlisten() { _ok->Unlisten(), _close->Unlisten(), _cancel->Unlisten(); }

// --- What is left ---

NeedMoreProcessesManager::NeedMoreProcessesManager(NeedMoreProcessesView* view, NeedMoreProcessesManagerNeeds needs)
    : Extends(view), NeedMoreProcessesManagerNeeds(needs), _view(view), _buy(_windows.Window<BuyMoreManager>()) {}

// Writes everything into the view before the base shows the window. With a maximum of 5 and 3
// running, left is 2 and the count reads "2/5".
void NeedMoreProcessesManager::Show() {
    const int max = _processes.GetMax(), left = max - _processes.GetCurrent();
    const auto text = [this](const char* key) { return _localization.Get("ProcessesWindow", key); };
    // Buying is offered only while the present maximum is below the final one. At the final one
    // the question changes, the cancel button reads "OK" and the ok button is hidden.
    const bool canBuy = max < _processes.GetMaxFinish();
    _view->Set({.Count = engine::Format("{0}/{1}", left, max),
                .Text = _processes.IsLimit() ? text("Description") : text("Description2") + " " + engine::ToText(left),
                .Question = text(canBuy ? "Question" : "MaxMax"),
                .Cancel = canBuy ? engine::Upper(_localization.Get("Buttons", "Cancel")) : "OK",
                .CanBuy = canBuy});
    Extends::Show();
}
void NeedMoreProcessesManager::Listen() {
    // The ok button closes this window first and then fires the signal for the buying window, so
    // both ways out run OnClose.
    _view->Listen({this, &NeedMoreProcessesManager::OnClose}, {this, [this] {
                                                                   OnClose();
                                                                   _buy.Fire();
                                                               }});
}
void NeedMoreProcessesManager::OnClose() {
    _replaceSignals.ResetReplace.Fire();
    CloseSelf();
}

// --- And what was bought ---

void NeedMoreProcessesManager2::Show() {
    NeedMoreProcessesManager::Show();
    SetIcons();
    // Set last, so Tick finds icons and _count already filled.
    _isShown = true;
}
void NeedMoreProcessesManager2::Unlisten() {
    _isShown = false;
    Extends::Unlisten();
}
void NeedMoreProcessesManager2::SetIcons() {
    const auto& bought = _processes.GetPurchasedProcesses();
    // Remembered so that Tick can tell when a process was added or has run out.
    _count = bought.size();
    const auto& icons = _view->Icons();
    // Walks the icons rather than the purchases: spare icons are hidden, and purchases beyond the
    // last icon are not shown. With 3 icons and 1 purchase, only the first stays visible.
    for (std::size_t i = 0; i < icons.size(); ++i) {
        icons[i]->Object().SetActive(i < bought.size());
        if (i >= bought.size()) continue;
        // The purchase's Id names the sprite, so Id 2 gives "Cell-2", and also finds the offer.
        // The offer must exist, as at does not add a missing one.
        icons[i]->Set("Cell-" + std::to_string(bought[i].Id),
                      HoursOrDays(_localization, _processes.GetOffers().at(bought[i].Id).Time));
        icons[i]->SetTimer(Remaining(bought[i].TimerId));
    }
}
void NeedMoreProcessesManager2::Tick() {
    if (!_isShown) return;
    const auto& bought = _processes.GetPurchasedProcesses();
    if (_count != bought.size()) {
        SetIcons();
        return _view->SetCount(engine::Format("{0}/{1}", _processes.GetCurrent(), _processes.GetMax()));
    }
    // The number of purchases is unchanged here, so only the times are written again. The smaller
    // size bounds the loop, since either list may be the shorter.
    for (std::size_t i = 0; i < std::min(bought.size(), _view->Icons().size()); ++i)
        _view->Icons()[i]->SetTimer(Remaining(bought[i].TimerId));
}
// From a full day on, the time is put in words by HoursOrDays; below that it is a clock. For
// example 3725 seconds give 1 hour, 62 % 60 = 2 minutes and 5 seconds, so "01:02:05".
std::string NeedMoreProcessesManager2::Remaining(int timer) const {
    const int seconds = _gameTimer.GetRemainingTimeInInteger(timer);
    constexpr int day = 24 * 60 * 60;
    if (seconds >= day) return HoursOrDays(_localization, seconds);
    return engine::Format("{0:D2}:{1:D2}:{2:D2}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

}  // namespace stations

COMPONENT(stations::NeedMoreIcon)
COMPONENT(stations::NeedMoreProcessesView)
COMPONENT(stations::NeedMoreProcessesView2)
SERVICE(stations::NeedMoreProcessesManager)
SERVICE(stations::NeedMoreProcessesManager2)
