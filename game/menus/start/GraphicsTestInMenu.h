#pragma once
#include "engine/container/Container.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
class GameSettings;
class GraphicsTestSettings;
}  // namespace app
namespace engine {
class App;
class Clock;
class World;
}  // namespace engine
namespace ui {
class WindowsController;
}

namespace menus {

struct IStartGameService;

struct GraphicsTestInMenuNeeds {
    using FromContainer = void;
    IStartGameService& _startGame;
    app::GameSettings& _settings;
    app::GraphicsTestSettings& _levels;
    ads::AnalyticsRaft& _analytics;
    ui::WindowsController& _windows;
    engine::App& _app;
    engine::Clock& _clock;
    engine::World& _world;
};

// While a newcomer looks at the menu, its own picture tells what his device can show: whoever takes three seconds to
// choose needn't wait for the graphics test.
class GraphicsTestInMenu final : public engine::Implements<engine::ITickable, engine::IDisposable>,
                                 GraphicsTestInMenuNeeds {
public:
    explicit GraphicsTestInMenu(GraphicsTestInMenuNeeds needs) : GraphicsTestInMenuNeeds(needs) {}
    void Tick() override;
    void Dispose() override { Stop(); }

private:
    void Begin();
    void Stop();
    bool _isRunning = false;
    int _frames = 0;
    double _start = 0;
};

}  // namespace menus
