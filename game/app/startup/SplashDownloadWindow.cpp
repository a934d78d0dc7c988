/*
 * Drives the progress bar, texts and logo of the splash screen. A share from 0 to 1 moves the bar
 * and the percentage, while a pair of amounts goes to a separate text, so a caller that wants both
 * sets both. ShowLogos hides the background slides at once and fades the logo out; its callback
 * follows when the fade is done.
 */
#include "game/app/startup/SplashDownloadWindow.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"
#include "game/app/assets/ProgressInfo.h"
#include "game/app/startup/BackgroundSlidesView.h"

#include <cmath>

namespace app {

void LoadProgressComponent::Start() {
    _progressBar->SetRange(0, 1);
    _progressBar->SetValue(0);
}
void LoadProgressComponent::SetProgress(float value) {
    _progressBar->SetValue(value);
    // Rounded down, so 0.999 still reads 99%.
    _percentage->SetText(engine::Format("{0}%", engine::ToInt(std::floor(value * 100))));
}
void LoadProgressComponent::SetProgress(int current, int total) {
    _progress->SetText(engine::Format("{0} / {1}", current, total));
}
// The type of the first argument picks the overload: a float keeps one decimal, so 12.5 of 50
// reads "12.5 / 50".
void LoadProgressComponent::SetProgress(float current, int total) {
    _progress->SetText(engine::Format("{0:F1} / {1}", current, total));
}
void LoadProgressComponent::SetDownloadProgress(int current, int total) {
    _progress->SetText(DownloadUtils::SizeToString(static_cast<float>(current)) + " / " +
                       DownloadUtils::SizeToString(static_cast<float>(total)));
}
void LoadProgressComponent::SetTitle(const std::string& title) { _title->SetText(title); }

engine::Tween LogoView::DoFade(bool enable) {
    return GetWorld().Get<engine::Tweens>().Fade(*_logo, enable ? 1.f : 0.f, _fadeTime);
}

void SplashDownloadWindow::SetVersion(const std::string& version) { _labelVersion->SetText(version); }

void SplashDownloadWindow::ShowLogos(engine::Callback<> onComplete) {
    _logoView->DoFade(false).OnEnd(std::move(onComplete));
    _backgroundSlidesView->Object().SetActive(false);
}

}  // namespace app

COMPONENT(app::LoadProgressComponent)
COMPONENT(app::LogoView)
COMPONENT(app::SplashDownloadWindow)
