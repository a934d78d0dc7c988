#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace engine {

// The running program as the player's device treats it: in front or folded away, at which frame rate, until it quits.
class App : public Trackable {
public:
    std::string Version = "1.0.0";  // an older text would let the next release take the save for outdated
    std::string Product = "Balloon Raft", Company = "Balloon Raft", Identifier = "game.raft";

    // The first notice of a run is Paused(false), in the first frame. Who looks at another window, or folds this one,
    // sends Focused(false), Paused(true); then no frame runs until the return: Paused(false), Focused(true).
    Signal<bool> Paused, Focused;
    Signal<> Quitting;  // before anything is disabled or written
    bool IsPaused() const { return _paused; }
    bool IsFocused() const { return _focused; }

    int FrameLimit() const { return _frameLimit; }          // frames a second
    void SetFrameLimit(int limit) { _frameLimit = limit; }  // 1000: as fast as it goes, without waiting for the screen
    void Quit() { _quitAsked = true; }                      // after this frame
    bool QuitAsked() const { return _quitAsked; }

    // For the program's loop, which tells components the same. Fires what has changed; the first call Paused in any
    // case.
    void Notice(bool focused, bool minimised);

private:
    bool _begun = false, _paused = false, _focused = true, _quitAsked = false;
    int _frameLimit = 60;
};

}  // namespace engine
