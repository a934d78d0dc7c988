#pragma once
#include "engine/container/Container.h"
#include "engine/scene/Component.h"

#include <memory>
#include <string>

namespace engine {
class Group;
class Routines;
class SceneLoad;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}

namespace app {

class LevelManager;
struct LoadingEnd;
struct LoadingStart;

// Covers the screen while anything slow is under way, and keeps the back key from what lies below. One for the whole
// program.
class Loading : public engine::Component {
public:
    void Inject(LevelManager& levelManager, LoadingStart& loadingStart, LoadingEnd& loadingEnd);
    virtual void Run();  // needs a Stop for each call
    void Stop();
    void LoadScene(const std::string& name);
    void Describe(engine::Fields&) {}

protected:
    void Awake() override;
    void OnPause(bool paused) override;

private:
    void Update() override;
    LevelManager* _levelManager = nullptr;
    LoadingStart* _loadingStart = nullptr;
    LoadingEnd* _loadingEnd = nullptr;
    int _counter = 0;
};

// Covers the screen as long as this object lives: so the cover goes also when a routine that holds it is cancelled.
class LoadingCover final {
public:
    explicit LoadingCover(Loading& loading) : _loading(&loading) { loading.Run(); }
    ~LoadingCover() {
        if (_loading) _loading->Stop();
    }
    LoadingCover(const LoadingCover&) = delete;

private:
    const engine::Ref<Loading> _loading;
};

// Once after the graphics test it also tells which level was chosen.
class LoadingWithGraphicsTestResults final : public Loading {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    void Run() override;
    FIELDS_AFTER(Loading, _finishBlock, _finishText)

protected:
    void OnDisable() override;

private:
    framework::LocalizationManager* _localization = nullptr;
    engine::Ref<engine::SceneObject> _finishBlock;
    engine::Ref<engine::Text> _finishText;
};

}  // namespace app
