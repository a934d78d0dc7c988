#pragma once
#include "game/ui/windows/WindowPrefab.h"

#include <string>

namespace engine {
class Image;
class Slider;
class Text;
class Tween;
}  // namespace engine

namespace app {

class BackgroundSlidesView;

class LoadProgressComponent final : public engine::Component {
public:
    FIELDS(_progressBar, _percentage, _progress, _title, _loading)
    void SetProgress(float value);
    void SetProgress(int current, int total);
    void SetProgress(float current, int total);
    void SetDownloadProgress(int current, int total);  // bytes
    void SetTitle(const std::string& title);

private:
    void Start() override;
    engine::Ref<engine::Slider> _progressBar;
    engine::Ref<engine::Text> _percentage, _progress, _title;
    engine::Ref<engine::SceneObject> _loading;
};

class LogoView final : public engine::Component {
public:
    FIELDS(_logo, _fadeTime)
    engine::Tween DoFade(bool enable);

private:
    engine::Ref<engine::Image> _logo;
    float _fadeTime = 0.5f;
};

// What the player sees first: the game's name, a tip, and how far the start is.
class SplashDownloadWindow final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _labelVersion, _randomHintsPlace, _item3dPlace, _loadProgress,
                 _backgroundSlidesView, _logoView)
    void Unlisten() override {}

    engine::Transform& RandomHintsPlace() const { return *_randomHintsPlace; }
    engine::Transform& Item3dPlace() const { return *_item3dPlace; }
    LoadProgressComponent& Progress() const { return *_loadProgress; }
    void SetVersion(const std::string& version);
    void ShowLogos(engine::Callback<> onComplete);

private:
    engine::Ref<engine::Text> _labelVersion;
    engine::Ref<engine::Transform> _randomHintsPlace, _item3dPlace;
    engine::Ref<LoadProgressComponent> _loadProgress;
    engine::Ref<BackgroundSlidesView> _backgroundSlidesView;
    engine::Ref<LogoView> _logoView;
};

}  // namespace app
