#include "game/ui/windows/WindowsOpenSequencer.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/chains/checks/QuietMoment.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/TempBlockWindows.h"
#include "game/world/places/MapLocationManager.h"

#include <algorithm>

namespace ui {

WindowsOpenSequencer::WindowsOpenSequencer(WindowsController& windows, TempBlockWindows& tempBlockWindows,
                                           WindowOpenedWithType& windowOpened, const engine::Clock& clock,
                                           const chains::QuietMoment* quiet)
    : _windows(windows),
      _tempBlockWindows(tempBlockWindows),
      _windowOpened(windowOpened),
      _clock(clock),
      _quiet(quiet) {}

void WindowsOpenSequencer::Initialize() {
    if (std::exchange(_isListen, true)) return;
    _tempBlockWindows.Listen(this, &WindowsOpenSequencer::OnTempBlock);
    _windowOpened.Listen(this, [this](engine::Type) { TryNext(); });
}

void WindowsOpenSequencer::Dispose() {
    _queue.clear();
    if (!std::exchange(_isListen, false)) return;
    _tempBlockWindows.Unlisten(this);
    _windowOpened.Unlisten(this);
}

bool WindowsOpenSequencer::IsStartCondition() const {
    const IWindowManager* top = _windows.CurrentWindow();
    return !_isTempWindowBlock && !world::MapLocationManager::IsLoading && top &&
           engine::TypeOf(*top).Has<IsSequenceAllowed>() && Next() != _queue.end();
}
auto WindowsOpenSequencer::Next() const -> std::deque<Waiting>::const_iterator {
    const auto isReady = [this](const Waiting& each) {
        return each.Opens == When::Now || !_quiet || _quiet->IsNow(each.Opens == When::Calm ? Calm : 0);
    };
    const auto next =
        std::ranges::find_if(_queue, [&](const Waiting& each) { return each.Opens != When::Calm || isReady(each); });
    return next != _queue.end() && isReady(*next) ? next : _queue.end();
}

void WindowsOpenSequencer::AddSoon(std::function<void(bool)> open) {
    constexpr double soon = 30;
    const double until = _clock.Real() + soon;
    Add([this, until, open = std::move(open)] { open(_clock.Real() < until); }, When::Calm);
}
void WindowsOpenSequencer::Now() {
    for (Waiting& each : _queue)
        if (each.Opens == When::Quiet) each.Opens = When::Now;
}

void WindowsOpenSequencer::Tick() {
    if (IsStartCondition()) TryNext();
}

void WindowsOpenSequencer::OnTempBlock(bool block) {
    _isTempWindowBlock = block;
    TryNext();
}

void WindowsOpenSequencer::TryNext() {
    _windows.Afterwards([this] {
        if (!IsStartCondition()) return;
        const auto first = Next();
        const Waiting next = *first;
        _queue.erase(first);
        next.Open();
    });
}

}  // namespace ui

SERVICE(ui::WindowsOpenSequencer)
