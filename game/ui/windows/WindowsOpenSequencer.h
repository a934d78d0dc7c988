#pragma once
#include "engine/container/Container.h"
#include "game/ui/windows/WindowsController.h"

#include <deque>
#include <optional>

namespace chains {
class QuietMoment;
}

namespace ui {

struct TempBlockWindows;

// Opens windows that come by themselves when they disturb least: one at a time, only over a window that is marked
// IsSequenceAllowed, never on a trip, and in a game only in a quiet moment. Whatever else happens in the frame in which
// one is added may still hold it back.
class WindowsOpenSequencer final
    : public engine::Implements<engine::IInitializable, engine::IDisposable, engine::ITickable> {
public:
    WindowsOpenSequencer(WindowsController& windows, TempBlockWindows& tempBlockWindows,
                         WindowOpenedWithType& windowOpened, const chains::QuietMoment* quiet);
    void Initialize() override;
    void Dispose() override;
    void Tick() override;

    template <class T>
    void AddInQueue() {
        Add([open = _windows.Window<T>()] { open.Fire(); });
    }
    template <class T, class TX>
    void AddInQueue(TX value) {
        Add([open = _windows.Window<T, TX>(), value = std::move(value)] { open.Fire(value); });
    }
    template <class T, class TX>
    void AddAsked(TX value) {  // he has asked for this one: it comes first, and needs no quiet moment
        _queue.push_front({[open = _windows.Window<T, TX>(), value = std::move(value)] { open.Fire(value); }, {}});
    }
    template <class T, class TX>
    void AddNext(TX value) {  // it goes on where the one before ends
        AddInQueue<T, TX>(std::move(value));
        _queue.back().Quiet.reset();
    }
    // It may as well open none. What he can do without gives him so many seconds of quiet first, and lets others pass.
    void Add(std::function<void()> open, double quiet = 0) { _queue.push_back({std::move(open), quiet}); }
    void Now();  // he has asked for all that waits
    // Seconds. Whoever finds no quiet moment until then has begun something: what has a button stays behind it.
    static constexpr double Soon = 30, Calm = 4;
    bool IsStartCondition() const;
    bool IsAnyWaiting() const { return !_queue.empty(); }

private:
    struct Waiting {
        std::function<void()> Open;
        std::optional<double> Quiet;  // seconds before it; none: he has asked for it
    };
    std::deque<Waiting>::const_iterator Next() const;  // the first that may open now
    void TryNext();
    void OnTempBlock(bool block);

    WindowsController& _windows;
    TempBlockWindows& _tempBlockWindows;
    WindowOpenedWithType& _windowOpened;
    const chains::QuietMoment* _quiet;  // null outside a game
    std::deque<Waiting> _queue;
    bool _isTempWindowBlock = false, _isListen = false;
};

}  // namespace ui
