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
class VerticalShopSlotButtons;

// What a cell shows.
struct AdditionalCellData {
    std::string Icon;
    std::string Header, Description;  // ids of texts
    std::vector<items::ItemForAdd> Items;
    std::string Price, OldPrice;  // empty: it isn't for money
    int Discount = 0;
    int VideoCount = 0, MaxVideo = 0;  // watched, of so many; none: it is only opened
    std::string StopTimer;             // its clock
};

class AdvancedShopCell final : public engine::Component {
public:
    void Inject(IStopTimers& stopTimers) { _timer.Timers = &stopTimers; }
    FIELDS(_icon, _headerText, _descriptionText, _slots, _additionalItems, _buttons)
    void Set(AdditionalCellData data);
    void Listen(engine::Callback<> click);

private:
    struct StopTimer final : IVerticalShopTimer {
        std::int64_t GetTicksToUpdate() const override { return Uid.empty() ? 0 : Timers->GetCurrentTime(Uid); }
        IStopTimers* Timers = nullptr;
        std::string Uid;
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

}  // namespace shop
