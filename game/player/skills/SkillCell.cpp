#include "game/player/skills/SkillCell.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/utilities/Objects.h"
#include "game/player/effects/WindowView.h"
#include "game/ui/support/UISupport.h"

namespace player {
namespace {

void Show(const engine::Ref<engine::SceneObject>& object, bool shown) {
    framework::ObjectActivationHelpers::SetActive(object.Get(), shown);
}

}  // namespace

void SkillCell::ShowState(bool isOpen, int level) {
    Show(_deactivatedBack, !isOpen), Show(_lockImage, !isOpen);
    Show(_activatedBack, isOpen && level == 0);
    Show(_levelUpBack, level > 0), Show(_levelTriangle, level > 0);
    _icon->SetAlpha(isOpen ? 1 : 0.3f);
}
void SkillCell::Deactivate() { ShowState(false, 0), SetGreen(false); }
void SkillCell::SetLevel(int level) {
    ShowState(true, level);
    _level->SetText(engine::ToText(level));
}
void SkillCell::SetGreen(bool isAffordable) { Show(_greenFillBack, isAffordable); }
void SkillCell::Select(bool isSelected) { Show(_selectedBack, isSelected); }
void SkillCell::SetYellowLight(bool isNeeded) { Show(_yellowLight, isNeeded); }
void SkillCell::SetIcon(const std::string& icon) { ui::UISupport::SetSprite(_icon.Get(), icon); }

void EffectInfoForSkillsView::Set(const std::string& description, const SkillView& effect) {
    _description->SetText(description);
    _value->SetText(effect.Value);
    _nextValue->SetText(effect.NextValue);
    ui::UISupport::SetSprite(_image.Get(), effect.Icon);
}
void EffectInfoForSkillsView::SetMaxLevel(bool isMaxLevel) {
    _arrow->SetActive(!isMaxLevel);
    _nextValue->SetEnabled(!isMaxLevel);
}

}  // namespace player

COMPONENT(player::SkillCell)
COMPONENT(player::EffectInfoForSkillsView)
