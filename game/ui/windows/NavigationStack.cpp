#include "game/ui/windows/NavigationStack.h"

#include "engine/container/Service.h"
#include "game/ui/windows/IWindowManager.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/WindowSignals.h"

namespace ui {
namespace {

template <class Marker>
bool Is(const IWindowManager* window) {
    return dynamic_cast<const Marker*>(window) != nullptr;
}

}  // namespace

bool NavigationStack::IsRequiredUnlisten(const IWindowManager& popup) {
    return !engine::TypeOf(popup).Has<AllowPreviousWindowListen>();
}
std::string NavigationStack::GetName(const IWindowManager& window) { return engine::TypeOf(window).ShortName(); }

void NavigationStack::Push(IWindowManager& window, Deliver deliver) {
    const bool isPopUp = Is<IPopUp>(&window), isFirst = !_top;
    auto show = [&window, deliver = std::move(deliver)] {
        if (deliver) deliver();
        window.Show();
    };
    if (!isPopUp && _top) {
        if (Is<IRootWindow>(&window)) {
            while (OpenWindows() > 1 && !Is<IRootWindow>(_top)) Pop();
            _rootWindowOpened.Fire(GetName(window), true);
        }
        _top->Hide({this, show});
    } else if (isPopUp && _top && IsRequiredUnlisten(window)) {
        _top->Unlisten();
    }
    _stack.push_back(&window);
    if (OpenWindows() == 2) _onPause.Fire(true);
    _top = &window;
    if (!isFirst && !isPopUp) return;  // shown when the one below has hidden
    show();
    window.Animate();
}

void NavigationStack::Pop() {
    if (OpenWindows() < 2) return;
    IWindowManager* popped = nullptr;
    do {  // a window opened over itself goes at once
        popped = _stack.back();
        _stack.pop_back();
        _top = _stack.back();
    } while (OpenWindows() >= 2 && _top == popped);
    if (Is<IRootWindow>(popped)) _rootWindowOpened.Fire(GetName(*popped), false);

    // What lay under a popup is still visible, and only listens again.
    const bool onlyListens = Is<IPopUp>(popped) && !Is<IWantSmoothDisappear>(popped);
    popped->Hide({this, [this, isRoot = Is<IRootWindow>(_top), onlyListens] {
                      if (!_top) return;
                      if (isRoot) _rootWindowOpened.Fire(GetName(*_top), true);
                      if (onlyListens)
                          _top->Listen();
                      else
                          _top->Show();
                  }});
    if (OpenWindows() == 1) _onPause.Fire(false);
}

void NavigationStack::PopFull() {
    do Pop();
    while (OpenWindows() > 1);
}

void NavigationStack::Unload() {
    _stack.clear();
    if (_top) _top->Unlisten();
    _top = nullptr;
}

}  // namespace ui

SERVICE(ui::NavigationStack)
