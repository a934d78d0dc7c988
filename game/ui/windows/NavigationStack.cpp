#include "game/ui/windows/NavigationStack.h"

#include "engine/container/Service.h"
#include "engine/input/Touches.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/sounds/InterfaceSounds.h"
#include "game/ui/windows/IWindowManager.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/WindowLayers.h"
#include "game/ui/windows/WindowSignals.h"

namespace ui {
namespace {

constexpr double DoubleClick = 0.5;  // seconds; its second half isn't meant for what the first one brings to light

template <class Marker>
bool Is(const IWindowManager* window) {
    return dynamic_cast<const Marker*>(window) != nullptr;
}

}  // namespace

NavigationStack::NavigationStack(Pause& onPause, RootWindowOpened& rootWindowOpened, engine::World& world,
                                 framework::OnLanguageChanged& onLanguageChanged)
    : _onPause(onPause), _rootWindowOpened(rootWindowOpened), _world(world) {
    onLanguageChanged.Listen(this, [this] {  // what it has written itself is written anew
        if (_top) _top->Listen();
    });
}

bool NavigationStack::IsRequiredUnlisten(const IWindowManager& popup) {
    return !engine::TypeOf(popup).Has<AllowPreviousWindowListen>();
}
std::string NavigationStack::GetName(const IWindowManager& window) { return engine::TypeOf(window).ShortName(); }

void NavigationStack::Push(IWindowManager& window, Deliver deliver) {
    const bool isPopUp = Is<IPopUp>(&window), isFirst = !_top;
    auto show = [this, &window, deliver = std::move(deliver)] {
        try {
            if (deliver) deliver();
            window.Show();
        } catch (...) {
            GiveUp(window);
            throw;
        }
    };
    if (Is<IRootWindow>(&window) && !isPopUp && _top) {
        while (OpenWindows() > 1 && !Is<IRootWindow>(_top)) Pop();
        _rootWindowOpened.Fire(GetName(window), true);
    }
    IWindowManager* const below = std::exchange(_top, &window);
    _stack.push_back(&window);
    std::erase(_hidden, &window);
    if (OpenWindows() == 2) _onPause.Fire(true);
    if (!isFirst) _world.Get<engine::Touches>().RestSpot(DoubleClick);
    if (!isFirst && !engine::TypeOf(window).Has<OpensSilently>()) {
        const auto* own = engine::TypeOf(window).Trait<OpensWithSound>();
        _world.Get<InterfaceSounds>().Play(own ? own->Name : "Open");
    }
    if (!isFirst && !isPopUp) return below->Hide({this, show});
    if (below && IsRequiredUnlisten(window)) below->Unlisten();
    show();
    window.Animate();
}

// A window that fails as it opens leaves the player what lay below it.
void NavigationStack::GiveUp(const IWindowManager& window) {
    if (_top != &window) return;
    if (OpenWindows() > 1) return Pop();
    _stack.clear();
    _top = nullptr;
}

void NavigationStack::Pop() {
    if (OpenWindows() < 2) {
        if (!_top || !engine::TypeOf(*_top).Has<MayLeaveNothing>()) return;
        _stack.clear();
        return std::exchange(_top, nullptr)->Hide({});
    }
    _world.Get<engine::Touches>().RestSpot(DoubleClick);
    if (const auto* layer = _world.Find<UIHudInterface>()) layer->RestX();
    if (!engine::TypeOf(*_top).Has<OpensSilently>()) _world.Get<InterfaceSounds>().Play("Close");
    IWindowManager* popped = nullptr;
    do {  // a window opened over itself goes at once
        popped = _stack.back();
        _stack.pop_back();
        _top = _stack.back();
    } while (OpenWindows() >= 2 && _top == popped);
    if (Is<IRootWindow>(popped)) _rootWindowOpened.Fire(GetName(*popped), false);

    // A window that lay under a popup is still visible, and only listens again.
    if (Has(popped)) _hidden.push_back(popped);
    const bool onlyListens = std::erase(_hidden, _top) == 0 && Is<IPopUp>(popped) && !Is<IWantSmoothDisappear>(popped);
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
    _hidden.clear();
    if (_top) _top->Unlisten();
    _top = nullptr;
}

}  // namespace ui

SERVICE(ui::NavigationStack)
