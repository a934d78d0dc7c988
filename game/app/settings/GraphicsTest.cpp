#include "game/app/settings/GraphicsTest.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/App.h"
#include "engine/gui/Text.h"
#include "engine/render/Camera.h"
#include "engine/render/Window.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/settings/GraphicsTestState.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/windows/ViewInstallers.h"

#include <algorithm>
#include <numeric>

namespace app {
namespace {

constexpr double interval = 0.2;  // of one sample
constexpr std::int64_t second = 10'000'000;
constexpr std::int64_t warmUp = second;  // what is drawn for the first time takes long: that doesn't count

class GraphicsTestInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<GraphicsTestSettings>();
        Bind<GraphicsTestWindowManager>();
        BindInterfaceWindow<GraphicsTestWindowView>("GraphicsTestWindow");
        BindCopy<GraphicsTestView>("Stages/GraphicsTest");
    }
};

}  // namespace

int GraphicsTestSettings::GetLevel(float framesPerSecond) const {
    for (const GraphicsTestValue& each : _data)
        if (each.StartFps <= framesPerSecond && framesPerSecond < each.EndFps) return each.Level;
    return 3;
}

void ChooseGraphics(float framesPerSecond, GameSettings& settings, const GraphicsTestSettings& levels,
                    ads::AnalyticsRaft& analytics) {
    const int level = levels.GetLevel(framesPerSecond);
    GraphicsTestState::NewGraphicsLevel = level;
    settings.SetGraphics(level);
    analytics.SendGraphicsSet(level, true);
    settings.Save();
    settings.ApplyGraphics();
}

void GraphicsTestView::OnEnable() {
    _sceneCamera = engine::Camera::Main(GetWorld());
    if (_sceneCamera) _sceneCamera->SetEnabled(false);
}
void GraphicsTestView::OnDisable() {
    if (_sceneCamera) _sceneCamera->SetEnabled(true);
}
void GraphicsTestView::Update() {
    _toRotate->SetLocalEulerAngles({0, _angle, 0});
    _angle += _rotateSpeed * GetWorld().GetClock().Delta();
    if (_angle > 360) _angle -= 360;
}

void GraphicsTestWindowView::Inject(framework::LocalizationManager& localization, engine::Clock& clock) {
    _localization = &localization;
    _clock = &clock;
}
void GraphicsTestWindowView::StartTest(engine::Callback<float> onEndTest) {
    _fpsValues.clear();
    _onEndTest = std::move(onEndTest);
    _startTestTime = _clock->LocalTicks();
    _isScoreEnd = false;
    _coverImage->SetActive(false);
    _endTimeText->Object().SetActive(true);
}
void GraphicsTestWindowView::LateUpdate() {
    ui::AbstractWindowPrefab::LateUpdate();
    if (_isScoreEnd) return;
    ++_flameCnt;
    const double dt = _clock->Game() - _startTime;
    if (dt < interval) return;
    const auto rate = static_cast<float>(std::exchange(_flameCnt, 0) / dt);
    _startTime = _clock->Game();
    ShowFps(rate);
    if (_clock->LocalTicks() - _startTestTime <= warmUp) _fpsValues.clear();
    _fpsValues.push_back(rate);
    CheckEnd();
}
void GraphicsTestWindowView::ShowFps(float framesPerSecond) {
    _fpsText->SetText(_localization->Get("Fps.Name") + ": " + engine::ToText(engine::RoundToInt(framesPerSecond)));
}
void GraphicsTestWindowView::CheckEnd() {
    const std::int64_t remaining = _testTime * second + _startTestTime - _clock->LocalTicks();
    if (remaining > 0)
        return _endTimeText->SetText(_localization->Get("RecipesStudied.Study.TimeLeft") + ": " +
                                     engine::ToText(remaining / second));
    _endTimeText->Object().SetActive(false);
    _isScoreEnd = true;
    _onEndTest(std::accumulate(_fpsValues.begin(), _fpsValues.end(), 0.f) / static_cast<float>(_fpsValues.size()));
}
void GraphicsTestWindowView::ShowCover() { _coverImage->SetActive(true); }

GraphicsTestWindowManager::GraphicsTestWindowManager(GraphicsTestWindowView* view, GraphicsTestView* scene,
                                                     GameSettings& settings, GraphicsTestSettings& graphicsTestSettings,
                                                     ads::AnalyticsRaft& analyticsRaft, engine::App& app)
    : Extends(view),
      _scene(scene),
      _settings(settings),
      _graphicsTestSettings(graphicsTestSettings),
      _analyticsRaft(analyticsRaft),
      _app(app) {}

void GraphicsTestWindowManager::Show() {
    AbstractWindowManager::Show();
    _scene->Object().SetActive(true);
    GraphicsTestState::Checking = true;
    _app.SetFrameLimit(1000);
    _view->StartTest({this, &GraphicsTestWindowManager::OnEndTest});
}
void GraphicsTestWindowManager::OnEndTest(float average) {
    GraphicsTestState::Checking = false;
    _view->ShowCover();
    _view->ShowFps(average);
    const float share = _view->GetWorld().Get<engine::Window>().ShareOfScreen();  // he may yet fill it
    ChooseGraphics(average * share, _settings, _graphicsTestSettings, _analyticsRaft);
    _settings.SetFps();
    _onEndCallback();
}

}  // namespace app

TABLE(app::GraphicsTestSettings, "GraphicsTestSettings")
TRAIT(app::GraphicsTestWindowManager, ui::IsSequenceAllowed())
COMPONENT(app::GraphicsTestView)
COMPONENT(app::GraphicsTestWindowView)
SERVICE(app::GraphicsTestWindowManager)
INSTALLER(app::GraphicsTestInstaller)
