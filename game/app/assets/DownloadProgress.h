#pragma once
// Shows the player how the download of the assets goes: a small icon, and the window that it opens.

#include "engine/core/Fields.h"
#include "game/app/assets/ProgressInfo.h"
#include "game/ui/windows/Panels.h"

#include <array>
#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
class WindowsOpenSequencer;
}  // namespace ui

namespace app {

struct IBundlesDownloadSystem;

class ProgressPanelLine final : public engine::Component {
public:
    FIELDS(_info, _downloadDone, _title, _speed, _percentage, _progress, _fillBar)
    void SetTitle(const std::string& title);
    void SetDownloadProgress(float progress, int current, int total, float speed);  // bytes
    void SetDownloadProgress(float progress, float speed);
    void SetProgress(float progress, int current, int total);
    void EnableDownloadInfo(bool enable);
    void EnableDownloadDoneText(bool enable);

private:
    engine::Ref<engine::SceneObject> _info;
    engine::Ref<engine::Text> _downloadDone, _title, _speed, _percentage, _progress;
    engine::Ref<engine::Image> _fillBar;
};

class DownloadProgressWindow final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _state, _line, _closeButtons)
    void Listen(engine::Callback<> onClose);
    void Unlisten() override;
    void SetInfoTitle(const std::string& title) { _line->SetTitle(title); }
    void SetInfoProgress(const ProgressInfo& info);
    void SetState(const std::string& text);
    void ShowCloseButton(bool show);
    void ShowProgress(bool show) { _line->EnableDownloadInfo(show); }
    void ShowDone(bool show) { _line->EnableDownloadDoneText(show); }

private:
    engine::Ref<engine::Text> _state;
    engine::Ref<ProgressPanelLine> _line;
    std::vector<engine::Ref<ui::UISimpleButton>> _closeButtons;
};

class DownloadProgressWindowManager final
    : public engine::Extends<ui::WindowManager<DownloadProgressWindow>, engine::ITickable> {
public:
    DownloadProgressWindowManager(DownloadProgressWindow* view, IBundlesDownloadSystem& downloadManager,
                                  framework::LocalizationManager& localization);
    void Show() override;
    void Hide(engine::Callback<> onComplete) override;
    void Listen() override;
    void Tick() override;

private:
    void Update(const ProgressInfo& info);
    void OnClose();
    IBundlesDownloadSystem& _downloadManager;
    framework::LocalizationManager& _localization;
    std::array<std::string, 4> _statesLocalizations;
    ProgressState _state = ProgressState::Idle;
    bool _isShow = false;
};

class DownloadProgressIconView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _percentage, _speed, _fillBar, _statusTexts, _button)
    void Listen(engine::Callback<> onClick);
    void Unlisten() override;
    void Show() { Object().SetActive(true); }
    void Hide() { Object().SetActive(false); }
    void SetState(ProgressState state);
    void RefreshProgress(const ProgressInfo& info);

private:
    engine::Ref<engine::Text> _percentage, _speed;
    engine::Ref<engine::Image> _fillBar;
    std::vector<engine::Ref<engine::SceneObject>> _statusTexts;  // one for each state from Downloading on
    engine::Ref<ui::UISimpleButton> _button;
};

class DownloadProgressIconManager final : public ui::PanelManager<DownloadProgressIconView> {
public:
    DownloadProgressIconManager(DownloadProgressIconView* view, ui::WindowsOpenSequencer& windowsOpenSequencer);
    std::string Uid() const override { return "DownloadProgressIcon"; }
    void Listen() override;
    void RefreshProgress(const ProgressInfo* info);
    void OpenProgressWindow();

private:
    ui::WindowsOpenSequencer& _windowsOpenSequencer;
    ProgressState _currentState = ProgressState::Idle;
};

}  // namespace app
