#include "game/player/effects/UiEffectPanel.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/player/effects/EffectsData.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/support/UISupport.h"

#include <algorithm>

namespace player {
namespace {

engine::Color ColorOf(EffectsColor color) {
    const auto of = [](int r, int g, int b) { return engine::Color{r / 255.f, g / 255.f, b / 255.f, 1}; };
    return color == EffectsColor::Green  ? of(28, 183, 25)
           : color == EffectsColor::Pink ? of(255, 31, 0)
                                         : of(180, 1, 1);
}

}  // namespace

void UiEffect::Listen(engine::Callback<ui::HintStatusData&> hint, engine::Callback<> button) {
    _onHint = std::move(hint);
    _onButton = std::move(button);
}

void UiEffect::Set(const EffectData& effect) {
    const ViewData& view = effect.View.Icon;
    const bool isNew = _uid.empty();
    const bool isMore = view.Fill > _fill->FillAmount();
    _uid = effect.Uid;
    _group = effect.Group;
    ui::UISupport::SetSprite(_icon.Get(), view.Image);
    _fill->SetColor(ColorOf(view.Color));
    _fill->SetFill(view.Color == EffectsColor::Green ? engine::Image::Fill::Top : engine::Image::Fill::Bottom);
    _fill->SetFillAmount(view.Fill);
    _animator->Fire(isNew ? "On" : isMore ? "ChangeUp" : "ChangeDown");
    if (_nameText) _nameText->SetText(_localization->Get("Hint.Header", effect.HintKey));

    const auto fillHint = [this](const ui::HintStatusData&) { _onHint(_hintStatusComponent->Data); };
    _hintStatusComponent->SetHintWithButton(_uid, effect.HintKey, {this, [this] { _onButton(); }}, {this, fillHint},
                                            false);
    const bool isEaten = _group == EEffectsGroup::NegativeConstant && engine::Contains(_uid, "Hunger");
    _interactableComponent->SetComponentUid(isEaten ? "EatButton" : "");
}

void UiEffect::Action() { _animator->Fire("Pulse"); }
void UiEffect::SetRemainingTime(int seconds) { _remainingTime->SetText(framework::TimeUtil::GetHMS(seconds)); }
void UiEffect::Off() {
    _hintStatusComponent->SetClickDisable(true);
    _animator->Fire("Off");
    Object().Destroy(1.f);
}

UiEffect* UiEffectPanel::Find(const std::string& uid) const {
    const std::string head = EffectsData::GetHead(uid);
    for (const auto& effect : _effects)
        if (effect && EffectsData::GetHead(effect->Uid()) == head) return effect.Get();
    return nullptr;
}

UiEffect& UiEffectPanel::AddEffect(engine::Container& container, const EffectData& data) {
    // A new sign goes to the end of its group.
    const auto at =
        std::find_if(_effects.begin(), _effects.end(), [&](auto& effect) { return effect->Group() > data.Group; });
    const auto index = static_cast<std::size_t>(at - _effects.begin());
    UiEffect& effect = engine::Instantiate(container, *_effectPrefab, {.Parent = &_group->Object()});
    effect.GetTransform().SetSiblingIndex(index);
    _effects.insert(at, &effect);
    effect.Set(data);
    return effect;
}

void UiEffectPanel::ClearEffect(const std::string& uid) {
    UiEffect* effect = Find(uid);
    if (!effect) return;
    std::erase(_effects, engine::Ref<UiEffect>(effect));
    effect->Off();
}

}  // namespace player

COMPONENT(player::UiEffect)
COMPONENT(player::UiEffectPanel)
