/*
 * Offers a video in a pop-up and runs the caller's callback once it has been watched. Open stores
 * that callback, Listen wires the buttons, and OnVideo shows the video, runs the callback and
 * closes the window. Closing without a video goes straight to the windows controller and leaves
 * the callback unrun.
 */
#include "game/player/death/VideoToRefillWindowManager.h"

#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/ui/windows/WindowsController.h"

namespace player {

void VideoToRefillWindowView::Listen(engine::Callback<> video, const engine::Callback<>& close) {
    // The close callback is shared by the button and by ListenClose, so it's copied, while the
    // video one has a single taker and is moved.
    _videoButton->Listen(std::move(video)), _closeButton->Listen(close);
    ListenClose(close);
}
void VideoToRefillWindowView::Unlisten() { _videoButton->Unlisten(), _closeButton->Unlisten(); }

void VideoToRefillWindowManager::Listen() {
    _view->Listen({this, &VideoToRefillWindowManager::OnVideo},
                  {this, [this] { _windows.Close<VideoToRefillWindowManager>(); }});
}
void VideoToRefillWindowManager::OnVideo() {
    _advertiseShow.ShowVideo("ressurection", {this, [this] {
                                                  // The callback is taken out of the field before it
                                                  // runs, so it can't run twice for one Open, and a
                                                  // new one stored during the call isn't wiped
                                                  // afterwards.
                                                  std::exchange(_onVideoSuccessful, {})();
                                                  _windows.Close<VideoToRefillWindowManager>();
                                              }});
}

class VideoToRefillInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<VideoToRefillWindowManager>();
        BindWindow<VideoToRefillWindowView>("VideoToRefill");
    }
};

}  // namespace player

TRAIT(player::VideoToRefillWindowManager, ui::RequiredPauseSettings())
COMPONENT(player::VideoToRefillWindowView)
SERVICE(player::VideoToRefillWindowManager)
INSTALLER_OF("Game", player::VideoToRefillInstaller)
