#include "game/actions/hud/MouseFade.h"

#include "engine/gui/Canvas.h"
#include "engine/input/Keys.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/World.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace actions {

void MouseFade::Update() {
    const float aim = GetWorld().Get<engine::Keys>().MouseCaptured() ? _alpha : 1,
                step = GetWorld().GetClock().Delta() / std::max(_seconds, 0.01f);
    _now = std::clamp(aim, _now - step, _now + step);
    if (auto* group = Get<engine::Group>()) group->SetAlpha(_now);
}

}  // namespace actions

COMPONENT(actions::MouseFade)
