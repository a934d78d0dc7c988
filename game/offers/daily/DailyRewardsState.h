#pragma once
#include "engine/time/Value.h"
#include "game/app/save/SavedRecord.h"
#include "game/framework/tables/Table.h"
#include "game/items/giving/ItemsForAdd.h"

#include <cstdint>

namespace offers {

ENUM(ERewardStatus, Locked, Available, Collected)

// One gift for each day, in their order: content/tables/DailyRewardsData.json.
class DailyRewardsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_items)
    void Clear() override { _items.clear(); }
    const std::vector<items::ItemForAdd>& GetAll() const { return _items; }

private:
    std::vector<items::ItemForAdd> _items;
};

struct DailyRewardsVo {
    std::int64_t LastEnterTick = 0;       // local, when the last gift came; 0: none has
    std::vector<ERewardStatus> Statuses;  // of the days that have come
    FIELDS(LastEnterTick, Statuses)
    bool operator==(const DailyRewardsVo&) const = default;
};

// Which gifts have come, and which the player has taken. They wait for him.
class DailyRewardsState final : public engine::Implements<> {
public:
    DailyRewardsState(app::SavedRecord<DailyRewardsVo, "dailyRewards"> vo, const DailyRewardsData& data);
    const std::vector<items::ItemForAdd>& Rewards() const { return _data.GetAll(); }
    ERewardStatus StatusOf(int index) const;
    int NextRewardIdx() const { return static_cast<int>(_vo->Statuses.size()); }  // the next that comes
    int FirstAvailable() const;  // the first gift that waits to be taken; -1: none
    const engine::Value<int>& AvailableRewardsCounter() const { return _available; }
    engine::Stream<int /*index*/> OnRewardChanged;

    std::int64_t LastEnterTick() const { return _vo->LastEnterTick; }
    void SetLastEnter(std::int64_t ticks);
    void Unlock(std::int64_t now);  // the next gift comes; after the last one nothing
    void Collect(int index);

private:
    void Set(int index, ERewardStatus status);
    void Count();
    const app::SavedRecord<DailyRewardsVo, "dailyRewards"> _vo;
    const DailyRewardsData& _data;
    engine::Value<int> _available;
};

}  // namespace offers
