#include "game/player/skills/SkillsButton.h"

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/player/skills/SkillsManager.h"

namespace player {

void SkillsButton::Inject(SkillsManager* skills) {
    _skills = skills;
    if (skills) Listen(skills, &SkillsManager::Open);
}

void SkillsButton::Show() {
    const int available = _skills ? _skills->GetSkillsAvailableNow() : 0;
    _skillsAvailable->SetText(engine::ToText(available));
    _orange->SetActive(available > 0);
    _green->SetActive(available == 0);
    _redMark->SetActive(false);
}

}  // namespace player

COMPONENT(player::SkillsButton)
