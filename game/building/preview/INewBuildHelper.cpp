/*
 * Gives the placing helpers their defaults: Init stores the new preview's trigger, and before that
 * IsCollideByTrigger answers false.
 */
#include "game/building/preview/INewBuildHelper.h"

#include "game/building/preview/PreviewTrigger.h"

namespace building {

void INewBuildHelper::Init(PreviewTrigger& trigger) {
    _trigger = &trigger;
    trigger.AddExpectTag("Head");
}
float INewBuildHelper::GetAngle(int&, float angle) const { return angle; }
bool INewBuildHelper::IsCollideByTrigger() const { return _trigger && _trigger->IsCollide(); }

}  // namespace building
