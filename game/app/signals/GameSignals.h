#pragma once
// Of the whole program: they outlive every scene.

#include "engine/core/Signal.h"

#include <string>

namespace app {

struct EndGameTimer : engine::Signal<int> {};  // the id: everybody looks whether it is one of his own
struct GameDataChange : engine::Signal<std::string, int> {};
struct AssetsLoadingDone : engine::Signal<> {};
struct LoadingStart : engine::Signal<> {};
struct LoadingEnd : engine::Signal<> {};

// Of the settings.
struct GraphicsChange : engine::Signal<int> {};
struct TestAdvSwitch : engine::Signal<bool> {};

}  // namespace app
