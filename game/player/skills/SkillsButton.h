#pragma once
#include "game/ui/widgets/UISimpleButton.h"

namespace engine {
class Text;
}

namespace player {

class SkillsManager;

// On the character sheet: how many skills can be learned now.
class SkillsButton final : public ui::UISimpleButton {
public:
    void Inject(SkillsManager* skills);
    FIELDS_AFTER(ui::UISimpleButton, _orange, _green, _redMark, _skillsAvailable)
    void Show();  // each time the sheet shows

private:
    engine::Ref<engine::SceneObject> _orange, _green, _redMark;
    engine::Ref<engine::Text> _skillsAvailable;
    SkillsManager* _skills = nullptr;
};

}  // namespace player
