#include "game/app/dormant/AnimatorShow.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/observables/Observable.h"

#include <algorithm>

namespace app {

void AnimatorShow::Start() {
    _animator = Get<engine::Animator>();
    const auto state = _observerManager->GetObserver<std::string>("QuestStartUid");
    state->Update.Listen(this, &AnimatorShow::OnQuest);
    _state = state;
}
void AnimatorShow::OnQuest(const std::string& uid) {
    _show = std::find(Uids.begin(), Uids.end(), uid) != Uids.end();
    if (_show && _animator) _animator->Fire("Show");
}
void AnimatorShow::OnEnable() {
    if (_show && _animator) _animator->Fire("Show");
}

}  // namespace app

COMPONENT(app::AnimatorShow)
