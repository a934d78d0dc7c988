#include "game/ui/windows/WindowsOpenSequencer.h"

#include "engine/container/Service.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/TempBlockWindows.h"
#include "game/ui/windows/WindowSignals.h"

namespace ui {

WindowsOpenSequencer::WindowsOpenSequencer(WindowsController& windows, TempBlockWindows& tempBlockWindows,
                                           OnBack& onBack, OnBackWindow& onBackWindow, OnBackFull& onBackFull)
    : _windows(windows),
      _tempBlockWindows(tempBlockWindows),
      _onBack(onBack),
      _onBackWindow(onBackWindow),
      _onBackFull(onBackFull) {}

// Not earlier: the controller has to hear of a back first, so that the window left on top is known.
void WindowsOpenSequencer::Initialize() {
    if (std::exchange(_isListen, true)) return;
    _tempBlockWindows.Listen(this, &WindowsOpenSequencer::OnTempBlock);
    _onBack.Listen(this, &WindowsOpenSequencer::TryNext);
    _onBackWindow.Listen(this, [this](const std::string&) { TryNext(); });
    _onBackFull.Listen(this, &WindowsOpenSequencer::TryNext);
}

void WindowsOpenSequencer::Dispose() {
    _queue.clear();
    if (!std::exchange(_isListen, false)) return;
    _tempBlockWindows.Unlisten(this);
    _onBack.Unlisten(this);
    _onBackWindow.Unlisten(this);
    _onBackFull.Unlisten(this);
}

bool WindowsOpenSequencer::IsStartCondition() const {
    const IWindowManager* top = _windows.CurrentWindow();
    return !_queue.empty() && !_isTempWindowBlock && top && engine::TypeOf(*top).Has<IsSequenceAllowed>();
}

void WindowsOpenSequencer::Add(std::function<void()> open) {
    _queue.push_back(std::move(open));
    TryNext();
}

void WindowsOpenSequencer::OnTempBlock(bool block) {
    _isTempWindowBlock = block;
    TryNext();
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
