#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"
#include "game/items/giving/ItemsForAdd.h"

namespace app {
struct StatisticsHappened;
}
namespace items {
struct IStorage;
}

namespace loot {

class LimitDrop;

// Some things can be found only so many times in a game: this counts them.
class DropLimitDropContainerManager final : public engine::Implements<> {
public:
    using Record = app::SavedRecord<std::vector<items::ItemForAdd>, "collected.resources.drop">;
    DropLimitDropContainerManager(Record collectedItems, LimitDrop& limits, app::StatisticsHappened& happened);
    void CheckDrop(items::IStorage& found);  // takes out what is too much
    int GetNowAllowed(const std::string& item) const;

private:
    void OnHappened(const std::string& key, int count);
    Record _collectedItems;
    LimitDrop& _limits;
};

}  // namespace loot
