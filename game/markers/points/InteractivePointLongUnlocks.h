#pragma once
#include "game/app/save/SavedRecord.h"

#include <string>
#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace app {
class StatisticsManager;
struct ItemsRefresh;
}  // namespace app
namespace items {
struct Item;
class Items;
class PlayerBackpacksManager;
}  // namespace items

namespace markers {

class InteractivePointsData;

struct LongUnlockRequirement {
    const items::Item* Item = nullptr;
    int Amount = 0, Rare = 0;
    int CurrentAmount = 0;  // paid so far
    int Owned = 0;          // what he carries, and what lies in his chests
    bool IsDone() const { return CurrentAmount >= Amount; }
};

struct LongUnlockSaveValue {
    std::string Uid;               // point.recipe
    std::vector<int> CurrAmounts;  // in the order of the recipe's requirements
    FIELDS(Uid, CurrAmounts)
    bool operator==(const LongUnlockSaveValue&) const = default;
};

struct InteractivePointLongUnlocksNeeds {
    using FromContainer = void;
    InteractivePointsData& _data;
    items::Items& _items;
    items::PlayerBackpacksManager& _backpacks;
    ads::AnalyticsRaft& _analytics;
    app::StatisticsManager& _statistics;
    app::ItemsRefresh& _itemsRefresh;
    app::SavedRecord<std::vector<LongUnlockSaveValue>, "interactivePoints.longUnlock"> _saved;
};

// What the player has paid for each point that has to be mended: he may bring the price over several visits.
class InteractivePointLongUnlocks final : public engine::Implements<>, InteractivePointLongUnlocksNeeds {
public:
    explicit InteractivePointLongUnlocks(InteractivePointLongUnlocksNeeds needs)
        : InteractivePointLongUnlocksNeeds(std::move(needs)) {}
    std::vector<LongUnlockRequirement> Get(const std::string& point, const std::string& recipe) const;
    bool IsMended(const std::string& point) const;
    // Whether it is mended, or all is paid; also true without such a recipe. What was mended stays so, though its price
    // has grown since.
    bool IsDone(const std::string& point, const std::string& recipe) const;
    void Fill(const std::string& point, const std::string& recipe);  // with all that he has
    engine::Signal<> Changed;

private:
    int Take(const items::Item& item, int count) const;
};

}  // namespace markers
