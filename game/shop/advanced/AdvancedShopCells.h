#pragma once
// Cells that sell something beside the recipes.

#include "game/items/giving/ItemsForAdd.h"
#include "game/shop/advanced/StopTimersManager.h"
#include "game/shop/rubrics/VerticalShopTimer.h"

#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class TextLocalization;
}

namespace shop {

class AdaptiveHintCell;
class BlockingTimers;
class VerticalShopSlotButtons;

// What a cell shows.
struct AdditionalCellData {
    std::string Icon;
    std::string Header, Description;  // ids of texts
    std::vector<items::ItemForAdd> Items;
    std::string Price, OldPrice;  // empty: it isn't for money
    int Discount = 0;
    int VideoCount = 0, MaxVideo = 0;      // watched, of so many; none: it is only opened
    std::string StopTimer, BlockingTimer;  // while either runs, it rests
};

class AdvancedShopCell final : public engine::Component {
public:
    void Inject(IStopTimers& stopTimers, BlockingTimers& blockingTimers) {
        _timer.Stop = &stopTimers, _timer.Blocking = &blockingTimers;
    }
    FIELDS(_icon, _headerText, _descriptionText, _slots, _additionalItems, _buttons)
    void Set(AdditionalCellData data);
    void Listen(engine::Callback<> click);

private:
    struct StopTimer final : IVerticalShopTimer {
        std::int64_t GetTicksToUpdate() const override;
        IStopTimers* Stop = nullptr;
        BlockingTimers* Blocking = nullptr;
        std::string StopUid, BlockingUid;
    };
    void Update() override;
    void ShowButton();
    engine::Ref<engine::Image> _icon;
    engine::Ref<framework::TextLocalization> _headerText, _descriptionText;
    std::vector<engine::Ref<AdaptiveHintCell>> _slots;
    engine::Ref<engine::Text> _additionalItems;
    engine::Ref<VerticalShopSlotButtons> _buttons;
    AdditionalCellData _data;
    StopTimer _timer;
    bool _isWaiting = false;
};

// A list of them.
class AdvancedShopCells final : public engine::Component {
public:
    void Inject(engine::Container& container) { _di = &container; }
    FIELDS(_cell)
    void Show(const std::vector<AdditionalCellData>& cells, const engine::Callback<int>& click);

private:
    engine::Ref<AdvancedShopCell> _cell;
    std::vector<engine::Ref<AdvancedShopCell>> _cells;
    engine::Container* _di = nullptr;
};

}  // namespace shop
