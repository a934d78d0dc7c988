#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace app {
class Loading;
}

namespace menus {

// Begins the game anew. The old one lives and saves until its scene has ended, and whoever is interrupted before that
// finds it whole. The store forgets it between the two scenes: NewGameInstaller.cpp.
class NewGameManager final : public engine::Implements<> {
public:
    explicit NewGameManager(app::Loading& loading) : _loading(loading) {}
    void OnNewGame();

    static inline engine::Global<int> Money{-1};  // what a new game takes over; -1: its own start amount
    static inline engine::Global<bool> IsChosen{false};  // the next scene "Game" is a new one

private:
    app::Loading& _loading;
};

}  // namespace menus
