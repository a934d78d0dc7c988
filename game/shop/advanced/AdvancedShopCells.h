#pragma once
// Cells that sell something beside the recipes.

#include "engine/core/Maths.h"
#include "engine/time/Value.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/shop/advanced/StopTimersManager.h"
#include "game/shop/cells/SectionScroll.h"
#include "game/shop/rubrics/VerticalShopTimer.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class Image;
class ScrollView;
class Text;
}  // namespace engine
namespace framework {
class TextLocalization;
}

namespace offers {
class TimeOfferState;
}

namespace shop {

class AdaptiveHintCell;
class BlockingTimers;
class VerticalShopSlotButtons;

// What such a cell shows.
struct AdditionalCellData {
    std::string Icon;
    std::string Header, Description;  // ids of texts
    std::vector<items::ItemForAdd> Items;
    std::string Price, OldPrice;  // empty: it isn't for money
    int Discount = 0;
    int VideoCount = 0, MaxVideo = 0;      // videos watched, and how many it takes; 0: a tap only opens it
    std::string StopTimer, BlockingTimer;  // while one of them runs, the cell rests
    std::string Ribbon;                    // the id of its text; empty: none
    engine::Color RibbonColor = engine::Color::White();
    std::shared_ptr<const offers::TimeOfferState> Offer;  // an offer that ends: the cell tells the time that is left
    std::string Rubric;                                   // the rubric that begins with this cell
    bool HasLine = false;                                 // a line above the cell
};

class AdvancedShopCell final : public engine::Component {
public:
    void Inject(IStopTimers& stopTimers, BlockingTimers& blockingTimers) {
        _timer.Stop = &stopTimers, _timer.Blocking = &blockingTimers;
    }
    FIELDS(_icon, _headerText, _descriptionText, _slots, _additionalItems, _buttons, _ribbon, _ribbonText, _timeLeft,
           _rubricName, _line)
    void Set(AdditionalCellData data);
    void Listen(engine::Callback<> click);
    const std::string& Rubric() const { return _data.Rubric; }

private:
    struct StopTimer final : IVerticalShopTimer {
        std::int64_t GetTicksToUpdate() const override;
        IStopTimers* Stop = nullptr;
        BlockingTimers* Blocking = nullptr;
        std::string StopUid, BlockingUid;
    };
    void Update() override;
    void ShowButton();
    void ShowTimeLeft();
    engine::Ref<engine::Image> _icon, _ribbon;
    engine::Ref<framework::TextLocalization> _headerText, _descriptionText, _ribbonText, _rubricName;
    engine::Ref<engine::Text> _timeLeft;
    engine::Ref<engine::SceneObject> _line;
    std::vector<engine::Ref<AdaptiveHintCell>> _slots;
    engine::Ref<engine::Text> _additionalItems;
    engine::Ref<VerticalShopSlotButtons> _buttons;
    AdditionalCellData _data;
    StopTimer _timer;
    bool _isWaiting = false;
};

// A list of such cells. Where it has rubrics, it can be scrolled to them.
class AdvancedShopCells final : public engine::Component {
public:
    void Inject(engine::Container& container) { _di = &container; }
    FIELDS(_cell, _scroll)
    void Show(const std::vector<AdditionalCellData>& cells, const engine::Callback<int>& click);
    void Scroll(const std::string& rubric);       // to the rubric's first cell
    engine::Value<std::string> OnScrollToRubric;  // the rubric that he has scrolled to

private:
    void Start() override;
    void Follow();
    engine::Ref<engine::ScrollView> _scroll;  // none where there are no rubrics
    SectionScroll _sections;
    engine::Ref<AdvancedShopCell> _cell;
    std::vector<engine::Ref<AdvancedShopCell>> _cells;
    engine::Container* _di = nullptr;
};

}  // namespace shop
