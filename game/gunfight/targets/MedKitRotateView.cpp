#include "game/gunfight/targets/MedKitRotateView.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

namespace gunfight {

void MedKitRotateView::Update() {
    const float seconds = GetWorld().GetClock().Delta();
    _yAngle += _ySpeed * seconds;
    _upAndDownPoint += _upAndDownSpeed * seconds;
    if (_upAndDownPoint > 1) _upAndDownPoint = 0;
    GetTransform().SetLocalEulerAngles({0, _yAngle, 0});
    GetTransform().SetLocalPosition({0, _upAndDownCurve(_upAndDownPoint) * _upAndDownMaxShift, 0});
}

}  // namespace gunfight

COMPONENT(gunfight::MedKitRotateView)
