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
    engine::Signal<> OnSlotsChanged;          // some came, or went
    engine::Value<int> AttentionSlotsAmount;  // that cost nothing but a tap or a video

    virtual const IVerticalShopTimer* ShopTimer() const { return nullptr; }  // of one that tells when new goods come

    // A day may have begun while he paid: then it was yesterday's slot, and uses up nothing of today's.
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
