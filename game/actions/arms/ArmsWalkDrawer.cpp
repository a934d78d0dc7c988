#include "game/actions/arms/ArmsWalkDrawer.h"

#include "engine/scene/ComponentType.h"
#include "game/actions/arms/HandsAnimator.h"

namespace actions {

void ArmsWalkDrawer::SetWalk(bool isMove) {
    if (std::exchange(_isMove, isMove) != isMove && _animator) _animator->SetWalk(isMove);
}
void ArmsWalkDrawer::SetWalkDir(float degrees) {
    if (_animator) _animator->SetWalkDir(degrees);
}

}  // namespace actions

COMPONENT(actions::ArmsWalkDrawer)
