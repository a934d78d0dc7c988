#include "game/player/skills/SkillsButton.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"

namespace player {

void SkillsButton::Show() {
    ChangeButton(true);
    _onShow();
}
void SkillsButton::SetSkillsAvailable(int count) {
    _skillsAvailable->SetText(engine::ToText(count));
    ChangeButton(count > 0);
}
void SkillsButton::ChangeButton(bool isSkillAvailable) {
    _orange->SetActive(isSkillAvailable);
    _green->SetActive(!isSkillAvailable);
    _redMark->SetActive(false);
}

}  // namespace player

COMPONENT(player::SkillsButton)
