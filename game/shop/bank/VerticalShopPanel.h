#pragma once
// The shop's long shelf: sections below each other, each with rows of cards.

#include "engine/gui/Rectangle.h"
#include "game/shop/bank/SlotView.h"
#include "game/shop/cells/SectionScroll.h"

#include <string>
#include <vector>

namespace engine {
class ScrollView;
}

namespace shop {

class AdvancedShopRubrics;
struct IVerticalRubric;

// The templates of cards.
class VerticalShopLayouts final : public engine::Component {
public:
    FIELDS(SlotViews)
    const SlotView& Get(const Slot& slot) const;  // the card that the slot names, else the first for its kind

private:
    std::vector<engine::Ref<SlotView>> SlotViews;
};

// One section. Cards fill its rows from the left; one that finds no room begins the next row.
class RubricView final : public engine::Component {
public:
    void Inject(engine::Container& container) { _di = &container; }
    FIELDS(_titleLocalization, _timer, _place, _spacing)
    void Set(const IVerticalRubric& rubric, const VerticalShopLayouts& layouts, float width,
             const engine::Callback<SlotView&>& click);
    const std::string& Uid() const { return _uid; }

private:
    struct Card {
        const SlotView* Prefab = nullptr;
        engine::Ref<SlotView> View;
    };
    void Arrange(float width);
    std::string _uid;
    engine::Ref<framework::TextLocalization> _titleLocalization;
    engine::Ref<ShopTimerText> _timer;
    engine::Ref<engine::SceneObject> _place;
    float _spacing = 12;
    std::vector<Card> _cards;
    engine::Container* _di = nullptr;
};

class RubricsContainer final : public engine::Component {
public:
    void Inject(engine::Container& container) { _di = &container; }
    FIELDS(_scroll, _rubricView, _layouts)
    void ShowRubric(const IVerticalRubric& rubric, const engine::Callback<SlotView&>& click);
    void SelectRubric(const std::string& uid, float seconds);  // scrolls there
    engine::Value<std::string> OnCurrentRubricChanged;         // the section that he sees

private:
    void Start() override;
    void Follow();

    engine::Ref<engine::ScrollView> _scroll;
    engine::Ref<RubricView> _rubricView;
    engine::Ref<VerticalShopLayouts> _layouts;
    std::vector<engine::Ref<RubricView>> _rubrics;
    SectionScroll _sections;
    engine::Container* _di = nullptr;
};

class VerticalShopPanel final : public engine::Component {
public:
    FIELDS(RubricButtons, Rubrics)
    engine::Ref<AdvancedShopRubrics> RubricButtons;
    engine::Ref<RubricsContainer> Rubrics;
};

}  // namespace shop
