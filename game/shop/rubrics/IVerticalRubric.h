#pragma once
#include "engine/time/Value.h"
#include "game/shop/rubrics/Slot.h"

#include <string>
#include <vector>

namespace shop {

struct IVerticalShopTimer;
struct RubricValue;

// A section of the shop.
struct IVerticalRubric : engine::Trackable {
    explicit IVerticalRubric(const RubricValue& row);
    virtual ~IVerticalRubric() = default;

    const std::string Uid, Icon;
    const std::string TitleLocalization;  // the id of a text
    const std::string ParentIfVertical;   // the rubric in which this one stands without a tab of its own
    bool IsVirtual() const { return !ParentIfVertical.empty(); }

    const std::vector<std::shared_ptr<Slot>>& Slots() const { return _slots; }
    engine::Signal<> OnSlotsChanged;          // slots came, or went
    engine::Value<int> AttentionSlotsAmount;  // slots that cost nothing but a tap or a video

    // Null: the section doesn't tell when new goods come.
    virtual const IVerticalShopTimer* ShopTimer() const { return nullptr; }

    // If a new day has begun while he paid, the slot was yesterday's, and today's can still be bought.
    void OnPurchased(const std::shared_ptr<Slot>& slot);

protected:
    virtual void FillSlots() = 0;
    void SetSlots(std::vector<std::shared_ptr<Slot>> slots);
    void EndDay();  // what was bought can be had again

private:
    void CountAttention();
    std::vector<std::shared_ptr<Slot>> _slots;
};

}  // namespace shop
