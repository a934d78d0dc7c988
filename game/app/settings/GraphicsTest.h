#pragma once
// Before the first game the device draws a turning raft for some seconds. Its speed decides the graphics level.

#include "engine/scene/Component.h"
#include "game/framework/tables/Table.h"
#include "game/ui/windows/WindowManager.h"

#include <cstdint>
#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace engine {
class App;
class Camera;
class Clock;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}

namespace app {

class GameSettings;

struct GraphicsTestValue {
    int Level = 3;
    float StartFps = 0, EndFps = 0;  // from the first up to below the second
    FIELDS(Level, StartFps, EndFps)
};
class GraphicsTestSettings final : public engine::Trackable {
public:
    FIELDS(_data)
    int GetLevel(float framesPerSecond) const;

private:
    std::vector<GraphicsTestValue> _data;
};

// Sets the graphics level for this speed, saves it, and lets the next loading screen tell the player.
void ChooseGraphics(float framesPerSecond, GameSettings& settings, const GraphicsTestSettings& levels,
                    ads::AnalyticsRaft& analytics);

// The raft that is drawn for the test, with a camera of its own.
class GraphicsTestView final : public engine::Component {
public:
    FIELDS(_toRotate, _rotateSpeed)

private:
    void Awake() override { Object().SetActive(false); }
    void OnEnable() override;  // in place of the scene's camera
    void OnDisable() override;
    void Update() override;
    engine::Ref<engine::Transform> _toRotate;
    float _rotateSpeed = 10;  // degrees a second
    float _angle = 0;
    engine::Ref<engine::Camera> _sceneCamera;
};

class GraphicsTestWindowView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _testTime, _fpsText, _endTimeText, _coverImage)
    void Inject(framework::LocalizationManager& localization, engine::Clock& clock);
    void Unlisten() override {}
    void StartTest(engine::Callback<float> onEndTest);  // gets the average frames a second
    void ShowCover();
    void ShowFps(float framesPerSecond);

private:
    void LateUpdate() override;
    void CheckEnd();
    int _testTime = 4;  // seconds
    engine::Ref<engine::Text> _fpsText, _endTimeText;
    engine::Ref<engine::SceneObject> _coverImage;
    framework::LocalizationManager* _localization = nullptr;
    engine::Clock* _clock = nullptr;
    double _startTime = 0;  // of the present sample
    int _flameCnt = 0;      // its frames
    std::int64_t _startTestTime = 0;
    engine::Callback<float> _onEndTest;
    bool _isScoreEnd = true;
    std::vector<float> _fpsValues;
};

class GraphicsTestWindowManager final
    : public engine::Extends<ui::WindowManager<GraphicsTestWindowView>, ui::IOpen<engine::Callback<>>> {
public:
    GraphicsTestWindowManager(GraphicsTestWindowView* view, GraphicsTestView* scene, GameSettings& settings,
                              GraphicsTestSettings& graphicsTestSettings, ads::AnalyticsRaft& analyticsRaft,
                              engine::App& app);
    void Open(engine::Callback<> onEnd) override { _onEndCallback = std::move(onEnd); }
    void Show() override;
    void Listen() override {}

private:
    void OnEndTest(float average);
    engine::Ref<GraphicsTestView> _scene;
    GameSettings& _settings;
    GraphicsTestSettings& _graphicsTestSettings;
    ads::AnalyticsRaft& _analyticsRaft;
    engine::App& _app;
    engine::Callback<> _onEndCallback;
};

}  // namespace app
