#pragma once
#include "engine/container/Container.h"

namespace app {
struct AddItemGroup;
}
namespace framework {
class DateTimeProvider;
}
namespace items {
class Items;
}

namespace quests {

class ZarrowPrizeSequenceView;
struct ISequenceToPrize;
struct SequenceSaveValue;

struct ZarrowPrizeSequenceManagerNeeds {
    using FromContainer = void;
    ISequenceToPrize& _sequenceToPrizeManager;
    items::Items& _items;
    app::AddItemGroup& _addItemGroup;
    framework::DateTimeProvider& _time;
};

// Drives the block of the sequence that is looked at: whoever shows one calls Init with it.
class ZarrowPrizeSequenceManager final : public engine::Implements<engine::ITickable>, ZarrowPrizeSequenceManagerNeeds {
public:
    explicit ZarrowPrizeSequenceManager(ZarrowPrizeSequenceManagerNeeds needs)
        : ZarrowPrizeSequenceManagerNeeds(needs) {}
    // The view hides without such a sequence, and when too little is left to come for its prize.
    void Init(ZarrowPrizeSequenceView& view, int toCome = 1000);
    void Tick() override;

private:
    const SequenceSaveValue* Value() const;
    void SetView();
    void OnTakePrize();
    engine::Ref<ZarrowPrizeSequenceView> _view;
};

}  // namespace quests
