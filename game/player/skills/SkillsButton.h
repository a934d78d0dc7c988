#pragma once
#include "game/ui/widgets/UISimpleButton.h"

namespace engine {
class Text;
}

namespace player {

// On the character sheet: how many skills can be learned now.
class SkillsButton final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _orange, _green, _redMark, _skillsAvailable)
    void Show();  // each time the sheet shows
    void ListenOnShow(engine::Callback<> onShow) { _onShow = std::move(onShow); }
    void SetSkillsAvailable(int count);

private:
    void ChangeButton(bool isSkillAvailable);
    engine::Ref<engine::SceneObject> _orange, _green, _redMark;
    engine::Ref<engine::Text> _skillsAvailable;
    engine::Callback<> _onShow;
};

}  // namespace player
