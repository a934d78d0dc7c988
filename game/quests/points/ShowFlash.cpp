#include "game/quests/points/ShowFlash.h"

#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/support/Pulse.h"

namespace quests {

void ShowFlash::SetScaling(bool isScaling, float maxRim) {
    auto& tweens = GetWorld().Get<engine::Tweens>();
    tweens.Fade(*_dot, isScaling ? _alpha : 0, _time).SetEase(engine::Ease::Linear);
    _pulse.Kill();
    _rim->SetAlpha(0);
    if (isScaling) _pulse = ui::Pulse(tweens, this, *_rim, _alpha, maxRim);
}
void ShowFlash::SetAngle(float degrees, float radius) {
    const engine::Vector3 way = engine::Quaternion::Euler(0, 0, degrees) * engine::Vector3::Up();
    _dot->GetRectangle()->SetAnchoredPosition(way.xy() * radius);
}
void ShowFlash::PlayOneShot() {
    constexpr float widest = 2.5f;
    SetScaling(true, widest);
    _pulse.SetLoops(2).SetTiming(engine::Timing::Real);
}

}  // namespace quests

COMPONENT(quests::ShowFlash)
COMPONENT(quests::AutomaticFlash)
