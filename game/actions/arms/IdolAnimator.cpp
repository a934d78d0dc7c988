#include "game/actions/arms/IdolAnimator.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"

namespace actions {

void IdolAnimator::ShowGhosts(int idols) {
    int shown = 1;
    for (const auto& each : _additionalGhosts) each->SetActive(shown++ < idols);
}
void IdolAnimator::Animate(engine::Callback<> onOpen) {
    _onOpen = std::move(onOpen);
    _animator->Fire(_openTrigger);
}

}  // namespace actions

COMPONENT(actions::IdolAnimator)
