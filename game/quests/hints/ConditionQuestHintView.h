#pragma once
#include "engine/core/Maths.h"
#include "engine/time/Tween.h"
#include "game/ui/windows/Panels.h"

namespace engine {
class Group;
class Image;
class Rectangle;
class Text;
}  // namespace engine
namespace ui {
class HintStatusComponent;
class UISimpleButton;
}  // namespace ui

namespace quests {

class ShowFlash;

// A card at the screen's edge: what is to do, and how much of it is done. It rolls up into the edge and out again.
class QuestCard final : public engine::Component {
public:
    FIELDS(_back, _flash, _text, _counter, _icon, _dot, _button, _rollUpButton, _way)
    void Listen(engine::Callback<> onClick);
    void Set(const std::string& text, int quantity, int max, const std::string& icon);  // "Dot": a dot that swells
    void Hide() { Object().SetActive(false); }
    void RollUp(bool up);

private:
    void Flash();
    engine::Ref<engine::Rectangle> _back;
    engine::Ref<engine::Group> _flash;
    engine::Ref<engine::Text> _text, _counter;
    engine::Ref<engine::Image> _icon;
    engine::Ref<ShowFlash> _dot;
    engine::Ref<ui::UISimpleButton> _button, _rollUpButton;
    float _way = 0;  // how far it rolls
    bool _isRolledUp = false;
    std::string _shown;
    float _room = 0;  // that the counter takes of the text's
};

class ConditionQuestHintView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _card, _dailyCard, _firstHint)
    QuestCard& Card() const { return *_card; }
    QuestCard& DailyCard() const { return *_dailyCard; }
    void ShowFirstHint();

private:
    engine::Ref<QuestCard> _card, _dailyCard;
    engine::Ref<ui::HintStatusComponent> _firstHint;
};

}  // namespace quests
