#pragma once
// The icons of what works on the player. One icon stands for one scale: the text before an effect's first dot.

#include "game/player/effects/EffectData.h"
#include "game/ui/windows/Panels.h"

namespace engine {
class Animator;
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
class HintStatusComponent;
class InteractableComponent;
struct HintStatusData;
}  // namespace ui

namespace player {

class UiEffect final : public engine::Component {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS(_hintStatusComponent, _interactableComponent, _icon, _fill, _animator, _nameText, _remainingTime)
    const std::string& Uid() const { return _uid; }
    EEffectsGroup Group() const { return _group; }

    // `hint` fills the hint that a tap opens; `button` answers the button in it.
    void Listen(engine::Callback<ui::HintStatusData&> hint, engine::Callback<> button);
    void Set(const EffectData& effect);  // also in place of another one
    void Action();                       // it beats once
    void SetRemainingTime(int seconds);
    void Off();  // it goes, and is gone a second later

private:
    engine::Ref<ui::HintStatusComponent> _hintStatusComponent;
    engine::Ref<ui::InteractableComponent> _interactableComponent;
    engine::Ref<engine::Image> _icon, _fill;
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::Text> _nameText, _remainingTime;
    framework::LocalizationManager* _localization = nullptr;
    std::string _uid;
    EEffectsGroup _group = EEffectsGroup::NegativeConstant;
    engine::Callback<ui::HintStatusData&> _onHint;
    engine::Callback<> _onButton;
};

class UiEffectPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _group, _effectPrefab)
    engine::Transform& Group() const { return *_group; }  // of the icons
    UiEffect* Find(const std::string& uid) const;         // by its head
    UiEffect& AddEffect(engine::Container& container, const EffectData& data);
    void ClearEffect(const std::string& uid);

private:
    std::vector<engine::Ref<UiEffect>> _effects;  // ordered by their groups
    engine::Ref<engine::Transform> _group;
    engine::Ref<UiEffect> _effectPrefab;
};

}  // namespace player
