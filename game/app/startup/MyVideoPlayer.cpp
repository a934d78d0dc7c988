/*
 * Plays a film before handing control back to the caller. ShowVideo calls back at once if the film
 * was seen or there is none; otherwise Update watches until it stops or the back key is pressed.
 * The skip button leads to the same EndShow, which puts up the still picture, stops the film,
 * saves the count and calls back.
 */
#include "game/app/startup/MyVideoPlayer.h"

#include "engine/audio/FilmPlayer.h"
#include "engine/gui/Image.h"
#include "engine/input/Keys.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/storage/IDataService.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace app {

void MyVideoPlayer::Awake() {
    _videoPlayer = Get<engine::FilmPlayer>();
    if (_videoPlayer && _videoPlayer->Camera()) _videoPlayer->Camera()->SetEnabled(false);
    if (_skipButton) _skipButton->Object().SetActive(false);
    if (_splashImage) _splashImage->Object().SetActive(false);
}

void MyVideoPlayer::ShowVideo(engine::Callback<> onEnd) {
    // EndShow raises the count however the film ended, so with a limit of 1 a skipped film also
    // counts as seen.
    const bool seen =
        _dataService->GetString("Save.Version") == "1.45" || _dataService->GetInt(SAVE_KEY) >= AMOUNT_SHOW;
    if (seen || !_videoPlayer || _videoPlayer->Film().empty()) return onEnd();
    _onEnd = std::move(onEnd);
    if (_skipButton) {
        _skipButton->Object().SetActive(true);
        _skipButton->Listen(this, &MyVideoPlayer::EndShow);
    }
    if (_videoPlayer->Camera()) _videoPlayer->Camera()->SetEnabled(true);
    _videoPlayer->Play();
    _startPlay = true;
}

void MyVideoPlayer::Update() {
    if (_startPlay && (!_videoPlayer->IsPlaying() || GetWorld().Get<engine::BackKey>().Take())) EndShow();
}

void MyVideoPlayer::EndShow() {
    if (_splashImage) {
        _splashImage->SetSprite(GetWorld().Get<engine::Resources>().Get<engine::Sprite>("Intro/vidosik_splash"));
        _splashImage->Object().SetActive(true);
    }
    if (_skipButton) {
        _skipButton->Unlisten();
        _skipButton->Object().SetActive(false);
    }
    _videoPlayer->Stop();
    if (_videoPlayer->Camera()) _videoPlayer->Camera()->SetEnabled(false);
    _startPlay = false;
    IncShow();
    // The member is emptied before the call, so a callback that starts another film does not lose
    // its new listener.
    std::exchange(_onEnd, {})();
}

void MyVideoPlayer::IncShow() {
    _dataService->AddInt(SAVE_KEY);
    _dataService->Save();
}

}  // namespace app

COMPONENT(app::MyVideoPlayer)
