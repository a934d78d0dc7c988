#include "game/quests/hints/ConditionQuestHintView.h"

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/quests/points/ShowFlash.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace quests {

void QuestCard::Listen(engine::Callback<> onClick) {
    _button->Listen(std::move(onClick));
    _rollUpButton->Listen(engine::Callback<>(this, [this] { RollUp(!_isRolledUp); }));
}

void QuestCard::Set(const std::string& text, int quantity, int max, const std::string& icon) {
    const std::string counter = max > 1 ? engine::ToText(quantity) + "/" + engine::ToText(max) : "";
    const bool wasShown = Object().Active();
    Object().SetActive(true);
    if (wasShown && std::exchange(_shown, text + counter + icon) == text + counter + icon) return;
    _shown = text + counter + icon;

    const bool isDot = icon == "Dot";
    _text->SetText(text);
    _counter->Object().SetActive(!counter.empty());
    _counter->SetText(counter);
    const float room = counter.empty() ? 0 : _counter->GetRectangle()->Width();
    engine::Rectangle& place = *_text->GetRectangle();
    place.SetOffsets(place.OffsetMin(), place.OffsetMax() + engine::Vector2{std::exchange(_room, room) - room, 0});
    ui::UISupport::SetSprite(_icon.Get(), isDot ? "" : icon);
    _icon->Object().SetActive(!isDot && !icon.empty());
    _dot->Object().SetActive(isDot);
    if (isDot) _dot->PlayOneShot();
    RollUp(false);
    Flash();
}
void QuestCard::Flash() {
    constexpr float seconds = 2;
    _flash->SetAlpha(1);
    GetWorld().Get<engine::Tweens>().Fade(*_flash, 0, seconds);
}

void QuestCard::RollUp(bool up) {
    constexpr float seconds = 0.9f;
    if (std::exchange(_isRolledUp, up) == up) return;
    auto& tweens = GetWorld().Get<engine::Tweens>();
    using engine::Rectangle;
    tweens.To(_back.Get(), &Rectangle::AnchoredPosition, &Rectangle::SetAnchoredPosition,
              engine::Vector2{up ? -_way : 0, 0}, seconds);
    tweens.Turn(_rollUpButton->GetTransform(), engine::Quaternion::Euler(0, 0, up ? 180 : 0), seconds);
}

void ConditionQuestHintView::ShowFirstHint() { _firstHint->ShowNow(); }

}  // namespace quests

COMPONENT(quests::QuestCard)
COMPONENT(quests::ConditionQuestHintView)
