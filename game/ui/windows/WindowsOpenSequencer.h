#pragma once
#include "engine/container/Container.h"
#include "game/ui/windows/WindowsController.h"

#include <deque>

namespace chains {
class QuietMoment;
}
namespace engine {
class Clock;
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
                         WindowOpenedWithType& windowOpened, const engine::Clock& clock,
                         const chains::QuietMoment* quiet);
    void Initialize() override;
    void Dispose() override;
    void Tick() override;

    enum class When { Now, Quiet, Calm };  // calm is what has been quiet for a while

    template <class T>
    void AddInQueue() {
        Add([open = _windows.Window<T>()] { open.Fire(); }, When::Quiet);
    }
    template <class T, class TX>
    void AddInQueue(TX value) {
        Add([open = _windows.Window<T, TX>(), value = std::move(value)] { open.Fire(value); }, When::Quiet);
    }
    template <class T, class TX>
    void AddAsked(TX value) {  // he has asked for this one: it comes first
        _queue.push_front(
            {[open = _windows.Window<T, TX>(), value = std::move(value)] { open.Fire(value); }, When::Now});
    }
    void Add(std::function<void()> open, When when) { _queue.push_back({std::move(open), when}); }  // may open none
    // What has a button, or is told elsewhere, waits for a calm moment, and lets others pass. Whoever finds none soon has
    // begun something: then it is too late.
    void AddSoon(std::function<void(bool isInTime)> open);
    void Now();                        // he has asked for all but what can wait
    static constexpr double Calm = 4;  // seconds of quiet before what can wait
    bool IsStartCondition() const;
    bool IsAnyWaiting() const { return !_queue.empty(); }

private:
    struct Waiting {
        std::function<void()> Open;
        When Opens;
    };
    std::deque<Waiting>::const_iterator Next() const;  // the first that may open now
    void TryNext();
    void OnTempBlock(bool block);

    WindowsController& _windows;
    TempBlockWindows& _tempBlockWindows;
    WindowOpenedWithType& _windowOpened;
    const engine::Clock& _clock;
    const chains::QuietMoment* _quiet;  // null outside a game
    std::deque<Waiting> _queue;
    bool _isTempWindowBlock = false, _isListen = false;
};

}  // namespace ui
