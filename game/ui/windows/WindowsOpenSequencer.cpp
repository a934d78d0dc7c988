#include "game/ui/windows/WindowsOpenSequencer.h"

#include "engine/container/Service.h"
#include "engine/time/Later.h"
#include "game/app/startup/LoadingSignals.h"
#include "game/chains/checks/PlayerFightChecker.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/TempBlockWindows.h"
#include "game/world/places/MapLocationManager.h"

namespace ui {

WindowsOpenSequencer::WindowsOpenSequencer(WindowsController& windows, TempBlockWindows& tempBlockWindows,
                                           WindowOpenedWithType& windowOpened, engine::Later& later,
                                           app::LoadingEnd& loadingEnd, const chains::PlayerFightChecker* fight)
    : _windows(windows),
      _tempBlockWindows(tempBlockWindows),
      _windowOpened(windowOpened),
      _later(later),
      _loadingEnd(loadingEnd),
      _fight(fight) {}

void WindowsOpenSequencer::Initialize() {
    if (std::exchange(_isListen, true)) return;
    _tempBlockWindows.Listen(this, &WindowsOpenSequencer::OnTempBlock);
    _windowOpened.Listen(this, [this](engine::Type) { TryNext(); });
    _loadingEnd.Listen(this, &WindowsOpenSequencer::TryNext);
    if (_fight) _fight->IsInDanger().OnChange(this, &WindowsOpenSequencer::OnDanger);
}

void WindowsOpenSequencer::Dispose() {
    _queue.clear();
    if (!std::exchange(_isListen, false)) return;
    _tempBlockWindows.Unlisten(this);
    _windowOpened.Unlisten(this);
    _loadingEnd.Unlisten(this);
    if (_fight) _fight->IsInDanger().Unlisten(this);
}

bool WindowsOpenSequencer::IsStartCondition() const {
    const IWindowManager* top = _windows.CurrentWindow();
    return !_queue.empty() && !_isTempWindowBlock && !_isInFight && !world::MapLocationManager::IsLoading && top &&
           engine::TypeOf(*top).Has<IsSequenceAllowed>();
}

void WindowsOpenSequencer::Add(std::function<void()> open) {
    _queue.push_back(std::move(open));
    TryNext();
}

void WindowsOpenSequencer::OnTempBlock(bool block) {
    _isTempWindowBlock = block;
    TryNext();
}

// Afterwards he takes a breath first: his last blow must press no button.
void WindowsOpenSequencer::OnDanger(bool isInDanger) {
    constexpr double breath = 3;
    if (isInDanger) return void(_isInFight = true);
    _later.In(this, breath, [this] {
        _isInFight = *_fight->IsInDanger();
        TryNext();
    });
}

void WindowsOpenSequencer::TryNext() {
    _windows.Afterwards([this] {
        if (!IsStartCondition()) return;
        const auto open = std::move(_queue.front());
        _queue.pop_front();
        open();
    });
}

}  // namespace ui

SERVICE(ui::WindowsOpenSequencer)
