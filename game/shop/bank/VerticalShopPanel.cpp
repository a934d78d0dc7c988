#include "game/shop/bank/VerticalShopPanel.h"

#include "engine/gui/Image.h"
#include "engine/gui/Layouts.h"
#include "engine/gui/ScrollView.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/time/Routine.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/shop/advanced/AdvancedShopRubrics.h"
#include "game/shop/rubrics/IVerticalRubric.h"
#include "game/shop/rubrics/VerticalShopTimer.h"

#include <algorithm>

namespace shop {
namespace {

// A row is twelve wide.
int WidthOf(ESlotHorizontalSize size) {
    switch (size) {
        case ESlotHorizontalSize::Full:
            return 12;
        case ESlotHorizontalSize::Half:
            return 6;
        case ESlotHorizontalSize::Third:
            return 4;
        default:
            return 3;
    }
}

}  // namespace

const SlotView& VerticalShopLayouts::Get(const Slot& slot) const {
    for (const auto& each : SlotViews)
        if (each->Object().Name() == slot.PrefabUid) return *each;
    for (const auto& each : SlotViews)
        if (each->ProductType == slot.Product->Type()) return *each;
    return *SlotViews.at(0);
}

// --- A section ---

void RubricView::Set(const IVerticalRubric& rubric, const VerticalShopLayouts& layouts, float width,
                     const engine::Callback<SlotView&>& click) {
    _uid = rubric.Uid;
    _titleLocalization->Set(rubric.TitleLocalization);
    _timer->Object().SetActive(rubric.ShopTimer() != nullptr);
    if (rubric.ShopTimer()) _timer->Set(*rubric.ShopTimer());

    const auto& slots = rubric.Slots();
    for (std::size_t i = slots.size(); i < _cards.size(); ++i) _cards[i].View->Object().Destroy();
    _cards.resize(slots.size());
    for (std::size_t i = 0; i < slots.size(); ++i) {
        const SlotView& prefab = layouts.Get(*slots[i]);
        Card& card = _cards[i];
        if (card.Prefab != &prefab) {
            if (card.View) card.View->Object().Destroy();
            card = {&prefab, &engine::Instantiate(*_di, prefab, {.Parent = &*_place})};
            card.View->Listen(click);
        }
        card.View->Set(slots[i]);
    }
    Arrange(width);
}

void RubricView::Arrange(float width) {
    const float unit = (width + _spacing) / 12;
    float y = 0, height = 0;
    int used = 0;
    for (const Card& card : _cards) {
        const int units = WidthOf(card.View->HorizontalSize);
        engine::Rectangle& place = *card.View->GetRectangle();
        if (used + units > 12) {
            y += height + _spacing;
            used = 0;
            height = 0;
        }
        place.SetAnchors({0, 1}, {0, 1});
        place.SetPivot({0, 1});
        place.SetSize({static_cast<float>(units) * unit - _spacing, place.Height()});
        place.SetAnchoredPosition({static_cast<float>(used) * unit, -y});
        used += units;
        height = std::max(height, place.Height());
    }
    const float header = -_place->GetRectangle()->OffsetMax().y;
    Get<engine::PreferredSize>()->SetHeight(header + y + height + _spacing);
}

// --- All of them ---

void RubricsContainer::Start() { _sections.Listen(*_scroll, {this, &RubricsContainer::Follow}); }

void RubricsContainer::ShowRubric(const IVerticalRubric& rubric, const engine::Callback<SlotView&>& click) {
    auto shown = std::ranges::find_if(_rubrics, [&](const auto& each) { return each->Uid() == rubric.Uid; });
    if (shown == _rubrics.end())
        shown = _rubrics.insert(shown, &engine::Instantiate(*_di, *_rubricView, {.Parent = &Object()}));
    (*shown)->Set(rubric, *_layouts, GetRectangle()->Width(), click);
}

void RubricsContainer::SelectRubric(const std::string& uid, float seconds) {
    GetWorld().Get<engine::Routines>().Start(this, [this, uid, seconds]() -> engine::Routine {
        co_await engine::FrameEnd();  // new sections have their places then
        const auto asked = std::ranges::find_if(_rubrics, [&](const auto& each) { return each->Uid() == uid; });
        if (asked == _rubrics.end()) co_return;
        if (asked == _rubrics.begin())
            _sections.ToTop(seconds);  // above the first one hang banners
        else
            _sections.To(*(*asked)->GetRectangle(), seconds);
        OnCurrentRubricChanged = uid;
    });
}
// The lowest that has reached the upper third. One that he asked for stays the one until he scrolls himself.
void RubricsContainer::Follow() {
    for (auto each = _rubrics.rbegin(); each != _rubrics.rend(); ++each)
        if (_sections.HasReached(*(*each)->GetRectangle())) return void(OnCurrentRubricChanged = (*each)->Uid());
}

}  // namespace shop

COMPONENT(shop::VerticalShopLayouts)
COMPONENT(shop::RubricView)
COMPONENT(shop::RubricsContainer)
COMPONENT(shop::VerticalShopPanel)
