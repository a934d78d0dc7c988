#include "game/world/flight/IndicatorViews.h"

#include "engine/core/Log.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

namespace world {

void AbstractIndicatorView::Awake() { _startAngle = GetTransform().LocalEulerAngles(); }
void AbstractIndicatorView::Start() {
    if (_sources.empty()) return;  // a raft that is only looked at, as in the menu
    for (IIndicatorDataSource* source : _sources)
        if (source->Type() == _type) {
            Show(source->GetNormalize());
            return source->ListenChangeNormalizeValue({this, &AbstractIndicatorView::Show});
        }
    engine::LogError("Для индикатора " + engine::ToText(_type) + " не определен источник данных. Это очень плохо)");
}
void AbstractIndicatorView::SetNeedle(float angle) {
    GetTransform().SetLocalEulerAngles(_startAngle + engine::Vector3{0, 0, angle});
}

void AdvancedRotateIndicatorView::Show(float value) {
    constexpr float FirstRate = 12;
    _needAngle = value * MAX_ANGLE;
    _plusAngle = _needAngle > _currentPlus ? FirstRate : -FirstRate;
}
// A rising needle gathers speed, a falling one loses it; once that is used up, it jumps to its aim.
void AdvancedRotateIndicatorView::Update() {
    if (_currentPlus == _needAngle) return;
    _currentPlus += _plusAngle * GetWorld().GetClock().Delta();
    _plusAngle += 0.25f;
    if (_plusAngle > 0 ? _currentPlus >= _needAngle : _currentPlus <= _needAngle) _currentPlus = _needAngle;
    SetNeedle(_currentPlus);
}

}  // namespace world

COMPONENT(world::AbstractIndicatorView)
COMPONENT(world::StandardRotateIndicatorView)
COMPONENT(world::AdvancedRotateIndicatorView)
