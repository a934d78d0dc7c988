#include "game/ui/windows/WindowsController.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/NavigationStack.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/PrefabsFactory.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowSignals.h"

namespace ui {

WindowsController::WindowsController(framework::UnloadLevel& unloadLevel, NavigationStack& stack,
                                     PrefabsFactory& factory, OnBack& onBack, OnBackFull& onBackFull,
                                     OnBackWindow& onBackWindow, WindowOpenedWithType& windowOpened)
    : _unloadLevel(unloadLevel), _stack(stack), _factory(factory), _windowOpened(windowOpened) {
    onBack.Listen(this, &WindowsController::StackPopup);
    onBackWindow.Listen(this, [this](const std::string&) { StackPopup(); });
    onBackFull.Listen(this, &WindowsController::StackPopFull);
    unloadLevel.Listen(this, &WindowsController::Dispose);
}

void WindowsController::Change(std::function<void()> change) {
    _changes.push_back(std::move(change));
    if (_isChanging) return;
    struct Busy {
        bool& flag;
        explicit Busy(bool& f) : flag(f) { flag = true; }
        ~Busy() { flag = false; }
    } busy(_isChanging);
    std::exception_ptr failed;
    while (!_changes.empty()) {
        const auto next = std::move(_changes.front());
        _changes.pop_front();
        try {
            next();
        } catch (...) {
            failed = failed ? failed : std::current_exception();
        }
        SayGoodbyes();
    }
    if (failed) std::rethrow_exception(failed);
}

void WindowsController::SayGoodbyes() {
    std::vector<engine::Callback<>> gone;
    std::erase_if(_goodbyes, [&](auto& each) {
        const bool isGone = !IsOpen(each.first);
        if (isGone) gone.push_back(std::move(each.second));
        return isGone;
    });
    for (const auto& call : gone) engine::Guarded("a closed window", [&] { call(); });
}

void WindowsController::Open(engine::TypeId type, Taker taker) {
    Change([this, type, taker = std::move(taker)] {
        IWindowManager* window = _factory.Get(type);
        if (!window) return TellCurrent();  // nobody has bound it: told to the log
        if (auto* manager = dynamic_cast<AbstractWindowManager*>(window))
            manager->ClosesBy({this, [this, type] { Close(type); }});
        try {
            _stack.Push(*window, taker ? taker(*window) : nullptr);
        } catch (...) {
            TellCurrent();
            throw;
        }
        _windowOpened.Fire(engine::TypeOf(*window));
    });
}

void WindowsController::BackNow(bool full) {
    full ? _stack.PopFull() : _stack.Pop();
    if (!NextWindowNow()) TellCurrent();
}

void WindowsController::TellCurrent() {
    if (_stack.Current()) _windowOpened.Fire(engine::TypeOf(*_stack.Current()));
}

void WindowsController::Close(engine::TypeId type) {
    Change([this, type] {
        if (_stack.Current() && _stack.Current() == _factory.TryGet(type)) BackNow(false);
    });
}

void WindowsController::CloseAllWindows() {
    Change([this] {
        _stack.PopFull();
        NextWindowNow();
    });
}

bool WindowsController::NextWindowNow() {
    if (_nextOpenWindows.empty()) return false;
    const auto open = std::move(_nextOpenWindows.front());
    _nextOpenWindows.pop_front();
    open();
    return true;
}

bool WindowsController::IsOpen(engine::TypeId type) const { return _stack.Has(_factory.TryGet(type)); }
int WindowsController::OpenWindows() const { return _stack.OpenWindows(); }
IWindowManager* WindowsController::CurrentWindow() const { return _stack.Current(); }

void WindowsController::Dispose() {
    _goodbyes.clear();
    _stack.Unload();
    _unloadLevel.Unlisten(this);
}

}  // namespace ui

SERVICE(ui::WindowsController)
