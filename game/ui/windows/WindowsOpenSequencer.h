#pragma once
#include "engine/container/Container.h"
#include "game/ui/windows/WindowsController.h"

#include <deque>

namespace app {
struct LoadingEnd;
}
namespace chains {
class PlayerFightChecker;
}
namespace engine {
class Later;
}

namespace ui {

struct TempBlockWindows;

// Opens windows that come by themselves when they disturb least: one at a time, only over a window that is marked
// IsSequenceAllowed, and never in a fight or on a trip.
class WindowsOpenSequencer final : public engine::Implements<engine::IInitializable, engine::IDisposable> {
public:
    WindowsOpenSequencer(WindowsController& windows, TempBlockWindows& tempBlockWindows,
                         WindowOpenedWithType& windowOpened, engine::Later& later, app::LoadingEnd& loadingEnd,
                         const chains::PlayerFightChecker* fight);
    void Initialize() override;
    void Dispose() override;

    template <class T>
    void AddInQueue() {
        Add([open = _windows.Window<T>()] { open.Fire(); });
    }
    template <class T, class TX>
    void AddInQueue(TX value) {
        Add([open = _windows.Window<T, TX>(), value = std::move(value)] { open.Fire(value); });
    }
    bool IsStartCondition() const;

private:
    void Add(std::function<void()> open);
    void TryNext();
    void OnTempBlock(bool block);
    void OnDanger(bool isInDanger);

    WindowsController& _windows;
    TempBlockWindows& _tempBlockWindows;
    WindowOpenedWithType& _windowOpened;
    engine::Later& _later;
    app::LoadingEnd& _loadingEnd;
    const chains::PlayerFightChecker* _fight;  // null outside a game
    std::deque<std::function<void()>> _queue;
    bool _isTempWindowBlock = false, _isInFight = false, _isListen = false;
};

}  // namespace ui
