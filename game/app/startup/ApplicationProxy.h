#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

namespace engine {
class App;
class BackKey;
}  // namespace engine

namespace app {

// Tells whether the player has folded the game away (an advert over it doesn't count), and hears the back key.
class ApplicationProxy final
    : public engine::Implements<engine::IInitializable, engine::ITickable, engine::IDisposable> {
public:
    ApplicationProxy(engine::App& app, engine::BackKey& backKey) : _app(app), _backKey(backKey) {}
    void Initialize() override;
    void Tick() override;
    void Dispose() override { _disposable.Clear(); }

    const engine::Value<bool>& OnAppFoldWithoutAd() const { return _isAppFoldWithoutAd; }
    const engine::Stream<>& OnSystemBack() const { return _onSystemBack; }  // in each frame while the key is held

private:
    void Fold(bool folded);
    engine::App& _app;
    engine::BackKey& _backKey;
    engine::Value<bool> _isAppFoldWithoutAd{false};
    engine::Stream<> _onSystemBack;
    engine::Bag _disposable;
};

}  // namespace app
