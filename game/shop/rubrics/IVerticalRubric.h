#pragma once
#include "engine/time/Value.h"
#include "game/shop/rubrics/Slot.h"

#include <string>
#include <vector>

namespace shop {

// A section of the shop.
struct IVerticalRubric : engine::Trackable {
    virtual ~IVerticalRubric() = default;
    virtual ERubricType Type() const = 0;

    std::string Uid, Icon;
    std::string TitleLocalization;  // the id of a text
    std::string ParentIfVertical;   // the rubric in which this one stands without a tab of its own
    bool IsVirtual() const { return !ParentIfVertical.empty(); }

    const std::vector<std::shared_ptr<Slot>>& Slots() const { return _slots; }
    engine::Signal<> OnSlotsChanged;          // some came, or went
    engine::Value<int> AttentionSlotsAmount;  // that cost nothing but a tap or a video

protected:
    std::vector<std::shared_ptr<Slot>> _slots;
};

}  // namespace shop
