/*
 * Counts down the seconds before play goes on. The manager picks the header by the place it was
 * opened with and starts the view; the view shows and sounds each second, then calls back so that
 * the manager can lift the pause and close.
 */
#include "game/ui/popups/Countdown.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/input/Touches.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/ui/windows/WindowSignals.h"

#include <memory>

namespace ui {

void CountdownView::StartUpdating(engine::Callback<> onUpdateFinished, int second, const std::string& header) {
    _header->SetText(engine::Upper(header));
    Tell(second);
    // Drops a timer still running, so that a restart doesn't count twice.
    _disposable.Clear();
    // The action counts in its own copy of the number. From 3 it shows 3 at once, then 2 and 1,
    // and finishes on the third tick.
    _disposable += GetWorld().Get<engine::Later>().Every(this, 1, 1, [this, onUpdateFinished, second]() mutable {
        if (second > 1) return Tell(--second);
        // Clearing the timer may destroy this action with all it captured, so the callback is
        // copied to a local first.
        const engine::Callback<> finished = onUpdateFinished;
        _disposable.Clear();
        finished();
    });
}

void CountdownView::Tell(int second) {
    if (_playSound) _playSound->Fire("countdown");
    _leftSeconds->SetText(engine::ToText(second));
}

CountdownManager::CountdownManager(CountdownView* view, Pause& pause, framework::LocalizationManager& localization)
    : Extends(view), _pause(pause), _localization(localization) {}

void CountdownManager::Listen() {
    _view->StartUpdating(
        {this, &CountdownManager::OnClose}, SECONDS,
        _localization.Get("Countdown", _data.Place == Place::Start ? "BeforeStart" : "ContinuedThrough"));
}

void CountdownManager::OnClose() {
    _pause.Fire(false);
    CloseSelf();
    _view->GetWorld().Get<engine::Touches>().WakeSpots();  // no click has closed it: he may shoot at once
}

}  // namespace ui

COMPONENT(ui::CountdownView)
SERVICE(ui::CountdownManager)
