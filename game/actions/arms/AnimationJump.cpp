#include "game/actions/arms/AnimationJump.h"

#include "engine/container/Service.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/app/save/PlayerManager.h"

namespace actions {

void AnimationJump::Jump() { _armsDrawer.ShowJump(); }
void AnimationJump::Land(float fallHeight) {
    if (!_playerManager.IsDead() && fallHeight >= _armsDrawer.FallHeightToLand()) _armsDrawer.ShowLand();
}

}  // namespace actions

SERVICE(actions::AnimationJump)
