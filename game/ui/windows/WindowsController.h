#pragma once
// Opens a scene's windows and closes them. Who wants a window asks for its open signal once and fires it whenever:
//
//     _backpack(windows.Window<items::BackpackManager>())        _backpack.Fire();
//     _ask(windows.Window<ui::YesNoPopupManager, YesNoData>())   _ask.Fire({.Uid = "Remove", .OnYes = ...});
//
// The window's class need not be known there; its manager and view are made when it opens first. A change that comes
// while another one is under way (a window that opens the next one, or closes itself, when it is shown) follows it.

#include "engine/container/Container.h"
#include "game/ui/windows/IWindowManager.h"

#include <deque>
#include <functional>
#include <stdexcept>
#include <utility>
#include <vector>

namespace framework {
struct UnloadLevel;
}

namespace ui {

class NavigationStack;
class PrefabsFactory;
struct OnBack;
struct OnBackFull;
struct OnBackWindow;
struct WindowOpenedWithType;

template <class... TX>
class OpenSignal {
public:
    using Listener = engine::Callback<TX...>;
    OpenSignal() = default;
    explicit OpenSignal(Listener listener) : _listener(std::move(listener)) {}

    void Listen(Listener listener) { _listener = std::move(listener); }
    void Unlisten() { _listener = {}; }
    bool HasHandler() const { return bool(_listener); }
    int NumHandlers() const { return HasHandler() ? 1 : 0; }
    void Fire(TX... value) const { _listener(std::move(value)...); }  // what the window throws reaches the caller

private:
    Listener _listener;
};

class WindowsController final : public engine::Implements<> {
public:
    WindowsController(framework::UnloadLevel& unloadLevel, NavigationStack& stack, PrefabsFactory& factory,
                      OnBack& onBack, OnBackFull& onBackFull, OnBackWindow& onBackWindow,
                      WindowOpenedWithType& windowOpened);

    template <class T>
    OpenSignal<> Window() {
        return OpenSignal<>({this, [this] { Open(engine::IdOf<T>(), {}); }});
    }
    template <class T, class TX>
    OpenSignal<TX> Window() {
        return OpenSignal<TX>(
            {this, [this](TX value) {
                 Open(engine::IdOf<T>(), [value = std::move(value)](IWindowManager& window) -> NavigationStackDeliver {
                     auto* taker = dynamic_cast<IOpen<TX>*>(&window);
                     if (!taker) throw std::logic_error("This window need to inhereited from IOpen<T> class for open");
                     return [taker, value] { taker->Open(value); };
                 });
             }});
    }

    // Whether anybody has written it: a button that would open nothing stays hidden.
    template <class T>
    static bool Exists() {
        return engine::Service::Find(engine::IdOf<T>()) != nullptr;
    }
    template <class T>
    void OpenNext() {  // after the next close
        _nextOpenWindows.push_back([this] { Open(engine::IdOf<T>(), {}); });
    }
    template <class T>
    void Close() {  // only while it is on top: for answers that may come late
        Close(engine::IdOf<T>());
    }
    // Once it has gone, however it goes; covered by another one it is still there. Asked for while it opens.
    template <class T>
    void WhenGone(engine::Callback<> call) {
        _goodbyes.emplace_back(engine::IdOf<T>(), std::move(call));
    }
    void CloseAllWindows();
    void Afterwards(std::function<void()> call) { Change(std::move(call)); }  // when no window is opening or closing

    int OpenWindows() const;  // 1: the bottom window alone
    template <class T>
    bool IsOpen() const {  // also while another one covers it
        return IsOpen(engine::IdOf<T>());
    }
    IWindowManager* CurrentWindow() const;

private:
    using NavigationStackDeliver = std::function<void()>;
    using Taker = std::function<NavigationStackDeliver(IWindowManager&)>;
    void Open(engine::TypeId type, Taker taker);
    bool IsOpen(engine::TypeId type) const;
    void Close(engine::TypeId type);
    void StackPopup() {
        Change([this] { BackNow(false); });
    }
    void StackPopFull() {
        Change([this] { BackNow(true); });
    }
    void BackNow(bool full);
    bool NextWindowNow();
    void TellCurrent();
    void Change(std::function<void()> change);
    void SayGoodbyes();
    void Dispose();

    framework::UnloadLevel& _unloadLevel;
    NavigationStack& _stack;
    PrefabsFactory& _factory;
    WindowOpenedWithType& _windowOpened;
    std::deque<std::function<void()>> _nextOpenWindows, _changes;
    std::vector<std::pair<engine::TypeId, engine::Callback<>>> _goodbyes;
    bool _isChanging = false;
};

}  // namespace ui
