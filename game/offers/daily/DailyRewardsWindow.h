#pragma once
// The window of daily gifts: a strip of days, of which the one in the middle is chosen.

#include "engine/time/Tween.h"
#include "game/framework/tables/Table.h"
#include "game/offers/daily/DailyRewardsState.h"
#include "game/ui/windows/WindowPrefab.h"

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace ui {
class MyScrollRect;
class ParametrizedHintStatusComponent;
class UISimpleButton;
}  // namespace ui

namespace offers {

// How a day's cell looks. Each eighth day is a rare one.
ENUM(ECellType, Active, Rare, ActiveRare, Inactive, InactiveRare)

struct DailyRewardCellLook {
    ECellType Type = ECellType::Active;
    std::string Sprite;
    engine::Color Title;
    FIELDS(Type, Sprite, Title)
};
class DailyRewardSelectableCellsData final : public engine::Trackable {
public:
    FIELDS(_cells)
    const DailyRewardCellLook& GetByType(ECellType type) const;

private:
    std::vector<DailyRewardCellLook> _cells;
};

class DailyRewardCell final : public engine::Component {
public:
    FIELDS(_look, _title, _icon, _reward, _quantity, _checkMark, _button)
    void SetTexts(const std::string& title, const std::string& reward);
    void SetReward(const std::string& icon, int quantity);
    void SetLook(const DailyRewardCellLook& look, bool isCollected);
    void Select(bool isSelected);  // the chosen cell is larger
    ui::UISimpleButton& Button() const { return *_button; }

private:
    engine::Ref<engine::Image> _look;
    engine::Ref<engine::Text> _title;
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _reward, _quantity;
    engine::Ref<engine::SceneObject> _checkMark;
    engine::Ref<ui::UISimpleButton> _button;
};

class DailyRewardsWindow final : public ui::SlidingWindowPrefab {
public:
    void Inject(engine::Container& container) { _di = &container; }
    FIELDS_AFTER(ui::SlidingWindowPrefab, _scroll, _container, _prefab, _take, _wait, _waitHint, _close, _timerText,
                 _scrollTime)
    std::vector<engine::Ref<DailyRewardCell>>& Cells(std::size_t count);
    void Listen(engine::Callback<> close, engine::Callback<> take, engine::Callback<int> select);
    void Unlisten() override;
    void SelectCell(int index, bool scroll = true);
    int SelectedIdx() const { return _selectedIdx; }
    void ShowTake(ERewardStatus status, int daysToWait);
    void SetTime(int seconds);

private:
    void ScrollTo(int index);
    void OnScrolled(float position);
    engine::Ref<ui::MyScrollRect> _scroll;
    engine::Ref<engine::SceneObject> _container;
    engine::Ref<DailyRewardCell> _prefab;
    engine::Ref<ui::UISimpleButton> _take;
    engine::Ref<engine::SceneObject> _wait;
    engine::Ref<ui::ParametrizedHintStatusComponent> _waitHint;
    engine::Ref<ui::UISimpleButton> _close;
    engine::Ref<engine::Text> _timerText;
    float _scrollTime = 0.25f;
    std::vector<engine::Ref<DailyRewardCell>> _cells;
    engine::Callback<int> _onSelect;
    engine::Tween _scrolling;
    engine::Container* _di = nullptr;
    int _selectedIdx = 0, _restsAt = 0;
    bool _isDragged = false;
    engine::Handle _resting;
};

}  // namespace offers
