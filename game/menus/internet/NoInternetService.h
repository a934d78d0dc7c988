#pragma once
#include "game/menus/dormant/NoInternetManager.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/WindowsController.h"

namespace app {
class SceneManagerProxy;
struct EndGameTimer;
}  // namespace app
namespace engine {
class Reachability;
}
namespace ui {
class WindowsOpenSequencer;
}

namespace menus {

// Looks for the network whenever a window opens that needs it, in play alone. It shows nothing yet: what it would take
// is all here, the popup's data, the scene's way to open it, and the pause before the next look.
class NoInternetService final : public engine::Implements<engine::IDisposable> {
public:
    using Open = engine::Callback<const NoInternetManagerData&>;
    NoInternetService(ui::WindowOpenedWithType& windowOpenedWithType, app::EndGameTimer& endGameTimer,
                      app::SceneManagerProxy& scenes, engine::Reachability& reachability);
    void Dispose() override;

    void Listen(Open open) { _onOpen = std::move(open); }
    void Unlisten() { _onOpen = {}; }
    bool IsOffline() const { return _isOffline; }  // at the last look

private:
    void OnWindow(engine::Type window);

    ui::WindowOpenedWithType& _windowOpenedWithType;
    app::EndGameTimer& _endGameTimer;
    app::SceneManagerProxy& _scenes;
    engine::Reachability& _reachability;
    Open _onOpen;
    NoInternetManagerData _data;
    int _timerId = -1;  // of the pause
    bool _isOpen = false, _isOffline = false;
};

// Opens the popup in a way that fits its scene.
class ANoInternetListener : public engine::Implements<engine::IDisposable> {
public:
    virtual ~ANoInternetListener() = default;
    void Dispose() override { _service.Unlisten(); }

protected:
    explicit ANoInternetListener(NoInternetService& service) : _service(service) {
        service.Listen({this, [this](const NoInternetManagerData& data) { OnOpen(data); }});
    }
    virtual void OnOpen(const NoInternetManagerData& data) = 0;

private:
    NoInternetService& _service;
};

class NoInternetListenerWindowsController final : public engine::Extends<ANoInternetListener> {
public:
    NoInternetListenerWindowsController(NoInternetService& service, ui::WindowsController& windows)
        : Extends(service), _windows(windows) {}

private:
    void OnOpen(const NoInternetManagerData& data) override;
    ui::WindowsController& _windows;
};

class NoInternetListenerWindowsSequencer final : public engine::Extends<ANoInternetListener> {
public:
    NoInternetListenerWindowsSequencer(NoInternetService& service, ui::WindowsOpenSequencer& sequencer)
        : Extends(service), _sequencer(sequencer) {}

private:
    void OnOpen(const NoInternetManagerData& data) override;
    ui::WindowsOpenSequencer& _sequencer;
};

}  // namespace menus
