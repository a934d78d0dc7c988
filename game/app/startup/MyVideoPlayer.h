#pragma once
#include "engine/scene/Component.h"

namespace engine {
class FilmPlayer;
class Image;
}  // namespace engine
namespace framework {
struct IDataService;
}
namespace ui {
class UISimpleButton;
}

namespace app {

// Plays the film before the first game. Its last picture stays until the scene goes.
class MyVideoPlayer final : public engine::Component {
public:
    static constexpr const char* SAVE_KEY = "my.video.showed";
    static constexpr int AMOUNT_SHOW = 1;

    void Inject(framework::IDataService& dataService) { _dataService = &dataService; }
    FIELDS(_skipButton, _splashImage)
    void ShowVideo(engine::Callback<> onEnd);  // without a film it calls back at once

private:
    void Awake() override;
    void Update() override;
    void EndShow();
    void IncShow();

    framework::IDataService* _dataService = nullptr;
    engine::Ref<ui::UISimpleButton> _skipButton;
    engine::Ref<engine::Image> _splashImage;
    engine::Ref<engine::FilmPlayer> _videoPlayer;  // on the same object; with the camera that it shows through
    bool _startPlay = false;
    engine::Callback<> _onEnd;
};

}  // namespace app
