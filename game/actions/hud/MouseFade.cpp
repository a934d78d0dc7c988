#include "game/actions/hud/MouseFade.h"

#include "engine/gui/Canvas.h"
#include "engine/input/Keys.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/World.h"
#include "engine/time/Clock.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>
#include <utility>

namespace actions {

void MouseFade::ShowNow() {
    constexpr double untilToldAgain = 0.2;
    _shownUntil = GetWorld().GetClock().Real() + untilToldAgain;
    _now = 1;
}
bool MouseFade::IsOutOfReach() const {
    const auto* touched = Object().GetAbove<engine::HitTester>();
    return (touched && !touched->Enabled()) || (_windows && _windows->OpenWindows() > 1) ||
           (_shading && _shading->Object().Active());
}
void MouseFade::Update() {
    if (IsOutOfReach()) return;
    const bool isCaptured = GetWorld().Get<engine::Keys>().MouseCaptured();
    const bool isAside = isCaptured && GetWorld().GetClock().Real() > _shownUntil;
    if (!std::exchange(_wasCaptured, isCaptured) && isAside) _now = _alpha;  // nothing flashes up as a window closes
    const float aim = isAside ? _alpha : 1, step = GetWorld().GetClock().Delta() / std::max(_seconds, 0.01f);
    _now = std::clamp(aim, _now - step, _now + step);
    if (auto* group = Get<engine::Group>()) group->SetAlpha(_now);
}

}  // namespace actions

COMPONENT(actions::MouseFade)
