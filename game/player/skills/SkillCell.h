#pragma once
#include "game/ui/widgets/UISimpleButton.h"

namespace engine {
class Image;
class SceneObject;
class Text;
}  // namespace engine

namespace player {

struct SkillView;

// A skill of the tree.
class SkillCell final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _icon, _level, _levelUpBack, _levelTriangle, _greenFillBack, _activatedBack,
                 _deactivatedBack, _lockImage, _selectedBack, _yellowLight)
    void Deactivate();         // another one has to be learned first
    void SetLevel(int level);  // 0: open, not learned
    void SetGreen(bool isAffordable);
    void Select(bool isSelected);
    void SetYellowLight(bool isNeeded);  // the selected skill needs it
    void SetIcon(const std::string& icon);
    std::string Uid;  // of the skill

private:
    void ShowState(bool isOpen, int level);
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _level;
    engine::Ref<engine::SceneObject> _levelUpBack, _levelTriangle, _greenFillBack, _activatedBack, _deactivatedBack,
        _lockImage, _selectedBack, _yellowLight;
};

// What a skill gives: now, and with its next level.
class EffectInfoForSkillsView final : public engine::Component {
public:
    FIELDS(_description, _value, _image, _nextValue, _arrow)
    void Set(const std::string& description, const SkillView& effect);
    void SetMaxLevel(bool isMaxLevel);

private:
    engine::Ref<engine::Text> _description, _value;
    engine::Ref<engine::Image> _image;
    engine::Ref<engine::Text> _nextValue;
    engine::Ref<engine::SceneObject> _arrow;
};

}  // namespace player
