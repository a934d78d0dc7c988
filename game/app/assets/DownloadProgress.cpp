#include "game/app/assets/DownloadProgress.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/app/assets/IBundlesDownloadSystem.h"
#include "game/framework/localization/Localization.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

#include <cmath>

namespace app {
namespace {

std::string Percent(float progress) { return engine::Format("{0}%", engine::ToInt(std::floor(progress * 100))); }
std::string SpeedText(float speed) { return speed > 0 ? DownloadUtils::SizeToString(speed) + "/s" : ""; }

}  // namespace

void ProgressPanelLine::SetTitle(const std::string& title) { _title->SetText(title); }
void ProgressPanelLine::SetDownloadProgress(float progress, int current, int total, float speed) {
    _fillBar->SetFillAmount(progress);
    SetDownloadProgress(progress, speed);
    _progress->SetText(DownloadUtils::SizeToString(static_cast<float>(current)) + " / " +
                       DownloadUtils::SizeToString(static_cast<float>(total)));
}
void ProgressPanelLine::SetDownloadProgress(float progress, float speed) {
    _speed->SetText(SpeedText(speed));
    _percentage->SetText(Percent(progress));
}
void ProgressPanelLine::SetProgress(float progress, int current, int total) {
    _fillBar->SetFillAmount(progress);
    _progress->SetText(engine::Format("{0} / {1}", current, total));
}
void ProgressPanelLine::EnableDownloadInfo(bool enable) { _info->SetActive(enable); }
void ProgressPanelLine::EnableDownloadDoneText(bool enable) { _downloadDone->Object().SetActive(enable); }

void DownloadProgressWindow::Listen(engine::Callback<> onClose) {
    for (auto& button : _closeButtons) button->Listen(onClose);
}
void DownloadProgressWindow::Unlisten() {
    for (auto& button : _closeButtons) button->Unlisten();
}
void DownloadProgressWindow::SetInfoProgress(const ProgressInfo& info) {
    if (info.State() == ProgressState::Downloading)
        return _line->SetDownloadProgress(info.Progress(), info.Current(), info.Total, info.Speed());
    _line->SetProgress(info.Progress(), info.Current(), info.Total);
    _line->SetDownloadProgress(info.Progress(), 0);  // else the download's last speed would stay
}
void DownloadProgressWindow::SetState(const std::string& text) { _state->SetText(text); }
void DownloadProgressWindow::ShowCloseButton(bool show) {
    for (auto& button : _closeButtons) button->Object().SetActive(show);
}

DownloadProgressWindowManager::DownloadProgressWindowManager(DownloadProgressWindow* view,
                                                             IBundlesDownloadSystem& downloadManager,
                                                             framework::LocalizationManager& localization)
    : Extends(view),
      _downloadManager(downloadManager),
      _localization(localization),
      _statesLocalizations{localization.Get("ProgressPanel.StateIdle"), localization.Get("ProgressPanel.StateDownload"),
                           localization.Get("ProgressPanel.StateExtract"),
                           localization.Get("ProgressPanel.StateLoad")} {}

void DownloadProgressWindowManager::Show() {
    AbstractWindowManager::Show();
    _isShow = true;
    _view->SetInfoTitle(_localization.Get(ProgressInfo::NAME));
}
void DownloadProgressWindowManager::Hide(engine::Callback<> onComplete) {
    AbstractWindowManager::Hide(std::move(onComplete));
    _isShow = false;
}
void DownloadProgressWindowManager::Listen() { _view->Listen({this, &DownloadProgressWindowManager::OnClose}); }
void DownloadProgressWindowManager::OnClose() { CloseSelf(); }
void DownloadProgressWindowManager::Tick() {
    if (_isShow) Update(_downloadManager.Info());
}

void DownloadProgressWindowManager::Update(const ProgressInfo& info) {
    const bool done = info.State() == ProgressState::Done;
    if (info.State() != _state || _state == ProgressState::Downloading) {  // the time that is left goes on
        _state = info.State();
        const std::string text = done ? "" : _statesLocalizations[static_cast<std::size_t>(_state)];
        _view->SetState(_state == ProgressState::Downloading
                            ? engine::Format(text, FromSecondsToText(info.TimeLeft(), _localization))
                            : text);
    }
    _view->ShowDone(done);
    _view->ShowProgress(!done);
    if (!done) _view->SetInfoProgress(info);
    _view->ShowCloseButton(done);
}

void DownloadProgressIconView::Listen(engine::Callback<> onClick) { _button->Listen(std::move(onClick)); }
void DownloadProgressIconView::Unlisten() { _button->Unlisten(); }
void DownloadProgressIconView::SetState(ProgressState state) {
    for (std::size_t i = 0; i < _statusTexts.size(); ++i)
        _statusTexts[i]->SetActive(i + 1 == static_cast<std::size_t>(state));
}
void DownloadProgressIconView::RefreshProgress(const ProgressInfo& info) {
    _percentage->SetText(Percent(info.Progress()));
    _fillBar->SetFillAmount(info.Progress());
    _speed->SetText(SpeedText(info.Speed()));
}

DownloadProgressIconManager::DownloadProgressIconManager(DownloadProgressIconView* view,
                                                         ui::WindowsOpenSequencer& windowsOpenSequencer)
    : PanelManager(view), _windowsOpenSequencer(windowsOpenSequencer) {}

void DownloadProgressIconManager::Listen() { _view->Listen({this, &DownloadProgressIconManager::OpenProgressWindow}); }

void DownloadProgressIconManager::OpenProgressWindow() {
    _windowsOpenSequencer.AddInQueue<DownloadProgressWindowManager>();
}

void DownloadProgressIconManager::RefreshProgress(const ProgressInfo* info) {
    const ProgressState state = info ? info->State() : ProgressState::Idle;
    if (state == ProgressState::Idle) {
        if (std::exchange(_currentState, state) != state) _view->Hide();
        return;
    }
    if (state != _currentState) {
        if (_currentState == ProgressState::Idle) _view->Show();
        _view->SetState(state);
        _currentState = state;
        if (state != ProgressState::Loading) OpenProgressWindow();
    }
    _view->RefreshProgress(*info);
}

}  // namespace app

COMPONENT(app::ProgressPanelLine)
COMPONENT(app::DownloadProgressWindow)
COMPONENT(app::DownloadProgressIconView)
SERVICE(app::DownloadProgressWindowManager)
SERVICE(app::DownloadProgressIconManager)
