#include "game/shop/advanced/AdvancedShopCells.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/ScrollView.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/framework/time/TimeProviders.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/offers/timeoffers/TimeOfferState.h"
#include "game/shop/bank/SlotView.h"
#include "game/shop/cells/AdaptiveHintCell.h"
#include "game/shop/modern/BlockingTimers.h"
#include "game/ui/support/UISupport.h"

namespace shop {

std::int64_t AdvancedShopCell::StopTimer::GetTicksToUpdate() const {
    const std::int64_t blocked = BlockingUid.empty() ? 0 : Blocking->RemainingTime(BlockingUid);
    return std::max(StopUid.empty() ? 0 : Stop->GetCurrentTime(StopUid),
                    blocked * framework::BaseTimeProvider::TicksPerSecond);
}
void AdvancedShopCell::Listen(engine::Callback<> click) { _buttons->Listen(std::move(click)); }

void AdvancedShopCell::Set(AdditionalCellData data) {
    _data = std::move(data);
    _timer.StopUid = _data.StopTimer, _timer.BlockingUid = _data.BlockingTimer;
    ui::UISupport::SetSprite(_icon.Get(), _data.Icon);
    _headerText->Set(_data.Header);
    _descriptionText->Object().SetActive(!_data.Description.empty());
    if (!_data.Description.empty()) _descriptionText->Set(_data.Description);
    for (std::size_t i = 0; i < _slots.size(); ++i) {
        _slots[i]->Show(i < _data.Items.size());
        if (i >= _data.Items.size()) continue;
        _slots[i]->Set(_data.Items[i]);
        _slots[i]->SelectHint(_data.Items[i].Kind, _data.Items[i].Uid);
    }
    _ribbon->Object().SetActive(!_data.Ribbon.empty());
    _ribbon->SetColor(_data.RibbonColor);
    if (!_data.Ribbon.empty()) _ribbonText->Set(_data.Ribbon);
    _rubricName->Object().Parent()->SetActive(!_data.Rubric.empty());
    if (!_data.Rubric.empty()) _rubricName->Set("Rubric." + _data.Rubric);
    _line->SetActive(_data.HasLine);
    ShowTimeLeft();
    const bool hasMore = _data.Items.size() > _slots.size();
    _additionalItems->Object().SetActive(hasMore);
    if (hasMore) _additionalItems->SetText(engine::Format("+{0}", _data.Items.size() - _slots.size()));
    ShowButton();
}

void AdvancedShopCell::ShowButton() {
    _isWaiting = _timer.GetTicksToUpdate() > 0;
    if (_isWaiting)
        _buttons->ShowWaiting(&_timer);
    else if (!_data.Price.empty())
        _buttons->ShowPrice("", _data.Price, _data.OldPrice, _data.Discount);
    else if (_data.VideoCount < _data.MaxVideo)
        _buttons->ShowVideo(_data.VideoCount, _data.MaxVideo);
    else if (_data.MaxVideo)
        _buttons->ShowFree();
    else
        _buttons->ShowLook();
}
void AdvancedShopCell::ShowTimeLeft() {
    _timeLeft->Object().SetActive(_data.Offer != nullptr);
    if (_data.Offer)
        _timeLeft->SetText(framework::TimeUtil::GetHMS(static_cast<int>(*_data.Offer->ObservableShowTime)));
}
void AdvancedShopCell::Update() {
    if (_isWaiting && _timer.GetTicksToUpdate() <= 0) ShowButton();
    if (_data.Offer) ShowTimeLeft();
}

// --- The list ---

void AdvancedShopCells::Start() {
    if (_scroll) _sections.Listen(*_scroll, {this, &AdvancedShopCells::Follow});
}
void AdvancedShopCells::Follow() {
    for (auto each = _cells.rbegin(); each != _cells.rend(); ++each)
        if (const AdvancedShopCell& cell = **each;
            cell.Object().Active() && !cell.Rubric().empty() && _sections.HasReached(*cell.GetRectangle()))
            return void(OnScrollToRubric = cell.Rubric());
}
void AdvancedShopCells::Scroll(const std::string& rubric) {
    for (const auto& each : _cells)
        if (each->Object().Active() && each->Rubric() == rubric) _sections.To(*each->GetRectangle(), 0.25f);
    OnScrollToRubric = rubric;
}

void AdvancedShopCells::Show(const std::vector<AdditionalCellData>& cells, const engine::Callback<int>& click) {
    while (_cells.size() < cells.size()) _cells.emplace_back(&engine::Instantiate(*_di, *_cell, {.Parent = &Object()}));
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        _cells[i]->Object().SetActive(i < cells.size());
        if (i >= cells.size()) continue;
        _cells[i]->Set(cells[i]);
        _cells[i]->Listen({this, [click, i] { click(static_cast<int>(i)); }});
    }
}

}  // namespace shop

COMPONENT(shop::AdvancedShopCell)
COMPONENT(shop::AdvancedShopCells)
