#pragma once
// A player who came back for nothing may have his health, hunger and thirst filled up for a video.

#include "game/ui/windows/WindowManager.h"

namespace ads {
class AdvertiseShow;
}
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace player {

class VideoToRefillWindowView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _videoButton, _closeButton)
    void Listen(engine::Callback<> video, const engine::Callback<>& close);
    void Unlisten() override;

private:
    engine::Ref<ui::UISimpleButton> _videoButton, _closeButton;
};

class VideoToRefillWindowManager final
    : public engine::Extends<ui::WindowManager<VideoToRefillWindowView>, ui::IPopUp, ui::IOpen<engine::Callback<>>> {
public:
    VideoToRefillWindowManager(VideoToRefillWindowView* view, ads::AdvertiseShow& advertiseShow,
                               ui::WindowsController& windows)
        : Extends(view), _advertiseShow(advertiseShow), _windows(windows) {}
    void Open(engine::Callback<> onVideoSuccessful) override { _onVideoSuccessful = std::move(onVideoSuccessful); }
    void Listen() override;

private:
    void OnVideo();
    ads::AdvertiseShow& _advertiseShow;
    ui::WindowsController& _windows;
    engine::Callback<> _onVideoSuccessful;  // once
};

}  // namespace player
