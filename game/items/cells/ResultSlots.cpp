/*
 * Fills slots that show what was gained. One writes a name and count beside an icon, one hands
 * fades and growth to the world's tweens, and one announces a gain and blocks its button for a
 * while. That block ends by a timer, so the button opens again after Show has long returned.
 */
#include "game/items/cells/ResultSlots.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "engine/time/Tween.h"
#include "game/framework/localization/Localization.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/table/Item.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace items {

void UIUpgradableResultSlotWithName::Set(const items::Item& item, int count, int rare, int) {
    _item = &item, _rare = rare;
    _name->SetText(_localization->Get(item.Uid.Uid, "Name"));
    ui::UISupport::SetSprite(_image.Get(), item.Icon);
    // A count of 0 leaves the text empty instead of writing "0".
    if (_count) _count->SetText(count ? engine::ToText(count) : "");
}

void UIHideSlot::SetAlpha(float duration, float alpha) {
    auto& tweens = GetWorld().Get<engine::Tweens>();
    if (_image) tweens.Fade(*_image, alpha, duration);
    if (_count) tweens.Fade(*_count, alpha, duration);
    SetAplhaBorder(duration, alpha);
}
void UIHideSlot::SetAplhaBorder(float duration, float alpha) {
    if (_canvasGroup) ui::UISupport::DoAlpha(*_canvasGroup, alpha, duration);
}
void UIHideSlot::ScaleImage(float duration, float scale) {
    if (_image) GetWorld().Get<engine::Tweens>().Scale(_image->GetTransform(), scale, duration);
}
void UIHideSlot::SetBorder(const std::string& sprite) { ui::UISupport::SetSprite(_border.Get(), sprite); }

void UIHintSlot::Show(int count, const std::string& icon, const std::string& name) {
    _text->SetText(engine::Format("+{0} {1}", count, engine::Lower(name)));
    ui::UISupport::SetSprite(_icon.Get(), icon);
    if (_animator) _animator->Fire("Show");
    BlockButton(true);
    // An earlier timer must go first. With a block of 1 second and calls at 0 and 0.6, it would
    // open the button at 1.0 instead of 1.6.
    _unblocking.Cancel();
    _unblocking = _later->In(
        this, _blockForSeconds, [this] { BlockButton(false); }, engine::Timing::Real);
}
void UIHintSlot::BlockButton(bool block) {
    // Without a button on the same object, the hint still shows and nothing is blocked.
    if (auto* button = Get<ui::UISimpleButton>()) button->SetIsMarker(block), button->SetIsBlocked(block);
}

}  // namespace items

COMPONENT(items::UIUpgradableResultSlotWithName)
COMPONENT(items::UIHideSlot)
COMPONENT(items::UIHintSlot)
