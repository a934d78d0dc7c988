#include "game/chains/timelines/TimelineSkipWindowManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Later.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <utility>

namespace chains {

void TimelineSkipWindow::Show(engine::Callback<> listen) {
    AbstractWindowPrefab::Show(std::move(listen));
    _skipButton->Object().SetActive(false);
    _allow.Cancel();
    _allow = GetWorld().Get<engine::Later>().In(
        this, _skipAllowDelay, [this] { _skipButton->Object().SetActive(true); }, engine::Timing::Real);
}
void TimelineSkipWindow::Listen(engine::Callback<> skip) {
    _skipButton->Listen(skip);
    ListenClose(std::move(skip));
}
void TimelineSkipWindow::Unlisten() { _skipButton->Unlisten(); }
bool TimelineSkipWindow::CanSkip() const { return _skipButton->Object().Active(); }
void TimelineSkipWindow::HideButton() { _skipButton->Object().SetActive(false); }

TimelineSkipWindowManager::TimelineSkipWindowManager(TimelineSkipWindow* view, TimelineEnd& timelineEnd)
    : Extends(view) {
    timelineEnd.Listen(this, &TimelineSkipWindowManager::OnEnd);
}
void TimelineSkipWindowManager::Listen() {
    if (_value.Uid.empty()) return CloseSelf();  // it ended while another window lay above
    _view->Listen({this, &TimelineSkipWindowManager::OnSkip});
}
// The window stays until the last shot is over, so that a player who taps again opens nothing below.
void TimelineSkipWindowManager::OnSkip() {
    if (!_view->CanSkip()) return Listen();  // the back key comes too early
    _view->HideButton();
    std::exchange(_value.OnSkip, {})();
}
void TimelineSkipWindowManager::OnEnd(const std::string& uid) {
    if (uid != _value.Uid) return;
    _value = {};
    CloseSelf();
}

}  // namespace chains

COMPONENT(chains::TimelineSkipWindow)
SERVICE(chains::TimelineSkipWindowManager)
TRAIT(chains::TimelineSkipWindowManager, ui::OpensSilently())
