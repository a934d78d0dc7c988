#include "game/offers/daily/DailyRewardsWindow.h"

#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/support/Copies.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/Scrolling.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

namespace offers {

const DailyRewardCellLook& DailyRewardSelectableCellsData::GetByType(ECellType type) const {
    if (const auto* look = engine::FindBy(_cells, &DailyRewardCellLook::Type, type)) return *look;
    throw std::runtime_error("[DailyRewardSelectableCellsDataService] can not find cell with type [" +
                             engine::ToText(type) + "]");
}

// --- A day ---

void DailyRewardCell::SetTexts(const std::string& title, const std::string& reward) {
    _title->SetText(title);
    _reward->SetText(reward);
}
void DailyRewardCell::SetReward(const std::string& icon, int quantity) {
    ui::UISupport::SetSprite(_icon.Get(), icon);
    _quantity->SetText(quantity > 1 ? engine::ToText(quantity) : "");
}
void DailyRewardCell::SetLook(const DailyRewardCellLook& look, bool isCollected) {
    ui::UISupport::SetSprite(_look.Get(), look.Sprite);
    _title->SetColor(look.Title);
    _checkMark->SetActive(isCollected);
}
void DailyRewardCell::Select(bool isSelected) {
    constexpr float chosen = 1, others = 0.8f, seconds = 0.15f;
    auto& tweens = GetWorld().Get<engine::Tweens>();
    tweens.Kill(&_look->GetTransform());
    tweens.Scale(_look->GetTransform(), isSelected ? chosen : others, seconds);
}

// --- The strip ---

std::vector<engine::Ref<DailyRewardCell>>& DailyRewardsWindow::Cells(std::size_t count) {
    ui::ShowCopies(_cells, count, *_prefab, *_container, *_di);
    return _cells;
}

void DailyRewardsWindow::Listen(engine::Callback<> close, engine::Callback<> take, engine::Callback<int> select) {
    _close->Listen(close);
    ListenClose(std::move(close));
    _take->Listen(std::move(take));
    _onSelect = std::move(select);
    for (int i = 0; i < static_cast<int>(_cells.size()); ++i)
        _cells[i]->Button().Listen({this, [this, i] { SelectCell(i); }});
    _scroll->Scrolled.Listen(this, [this](engine::Vector2 position) { OnScrolled(position.x); });
    _scroll->ListenBeginDrag({this, [this] { _isDragged = true, _resting.Cancel(); }});
    _scroll->ListenEndDrag({this, [this] { _isDragged = false, ScrollTo(_selectedIdx); }});
}
void DailyRewardsWindow::Unlisten() {
    _close->Unlisten(), _take->Unlisten();
    _scroll->Scrolled.Unlisten(this);
}

void DailyRewardsWindow::SelectCell(int index, bool scroll) {
    if (index < 0 || index >= static_cast<int>(_cells.size())) return;
    _selectedIdx = index;
    for (int i = 0; i < static_cast<int>(_cells.size()); ++i) _cells[i]->Select(i == index);
    _onSelect(index);
    if (scroll) ScrollTo(index);
}

// The strip ends so that its first and last day can lie in the middle, too.
void DailyRewardsWindow::ScrollTo(int index) {
    const float last = static_cast<float>(_cells.size() - 1);
    _restsAt = index;
    _scroll->SetVelocity({});
    _scrolling.Kill();
    _scrolling = GetWorld().Get<engine::Tweens>().Number(
        this, _scroll->Position().x, static_cast<float>(index) / last, _scrollTime,
        [this](float position) { _scroll->SetHorizontalPosition(position); });
}
void DailyRewardsWindow::OnScrolled(float position) {
    if (_scrolling.Alive()) return;
    const float way = position * static_cast<float>(_cells.size() - 1) - static_cast<float>(_restsAt);
    const int middle = _restsAt + static_cast<int>(std::lround(way));
    if (middle != _selectedIdx) SelectCell(middle, false);
    if (_isDragged || !_scroll->IsByHand()) return;
    // The wheel doesn't tell when it ends, and its smallest turn means a day.
    const int next = _restsAt + static_cast<int>(way > 0 ? std::ceil(way - 0.2f) : std::floor(way + 0.2f));
    _resting.Cancel();
    _resting = GetWorld().Get<engine::Later>().In(
        this, 0.2, [this, next] { SelectCell(next); }, engine::Timing::Real);
}

void DailyRewardsWindow::ShowTake(ERewardStatus status, int daysToWait) {
    _take->Object().SetActive(status == ERewardStatus::Available);
    _wait->SetActive(status == ERewardStatus::Locked);
    _waitHint->DescriptionParameters = {engine::ToText(daysToWait)};
}
void DailyRewardsWindow::SetTime(int seconds) {
    _timerText->Object().Parent()->SetActive(seconds > 0);  // after the last gift the clock promises no other
    _timerText->SetText(framework::TimeUtil::GetHMS(seconds));
}

}  // namespace offers

COMPONENT(offers::DailyRewardCell)
COMPONENT(offers::DailyRewardsWindow)
TABLE(offers::DailyRewardSelectableCellsData, "DailyRewardSelectableCellsData")
