#include "game/player/levels/ExperienceView.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/world/flight/OwnSlider.h"

namespace player {

void ExperienceView::Set(int level, int current, int needed) {
    _levelText->SetText(_localization->Get("Interface.Tools.Level") + " " + engine::ToText(level));
    _expText->SetText(_localization->GetText("Interface.Experience", current, needed));
    _slider->SetHorizontal(needed > 0 ? static_cast<float>(current) / static_cast<float>(needed) : 1);
}

}  // namespace player

COMPONENT(player::ExperienceView)
