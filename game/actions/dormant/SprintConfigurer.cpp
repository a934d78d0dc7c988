#include "game/actions/dormant/SprintConfigurer.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/actions/body/MovementSettings.h"
#include "game/actions/body/SprintManager.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace actions {

void SprintConfigurer::Start() {
    Tune(_walk, _movement->Settings().OutRaft, *_walkVal);
    Tune(_run, _sprint->SprintSpeedOnLand, *_runVal);
}
void SprintConfigurer::Tune(const std::vector<engine::Ref<ui::UISimpleButton>>& buttons, float& speed,
                            engine::Text& shown) {
    shown.SetText(engine::ToText(speed));
    for (std::size_t i = 0; i < buttons.size(); ++i)
        buttons[i]->Listen({this, [&speed, &shown, step = Steps.at(i)] {
                                speed += step;
                                shown.SetText(engine::ToText(speed));
                            }});
}

}  // namespace actions

COMPONENT(actions::SprintConfigurer)
