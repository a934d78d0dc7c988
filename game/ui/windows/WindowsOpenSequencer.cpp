#include "game/ui/windows/WindowsOpenSequencer.h"

#include "engine/container/Service.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/TempBlockWindows.h"

namespace ui {

WindowsOpenSequencer::WindowsOpenSequencer(WindowsController& windows, TempBlockWindows& tempBlockWindows,
                                           WindowOpenedWithType& windowOpened)
    : _windows(windows), _tempBlockWindows(tempBlockWindows), _windowOpened(windowOpened) {}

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
