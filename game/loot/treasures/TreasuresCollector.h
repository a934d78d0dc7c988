/*
 * Declares the count of carried skulls with its bound, saved as one record. The bound covers what
 * may still be gathered until MakeRoom() is called, because handing skulls over lowers it along
 * with the count. Others read the two numbers through the getters and follow them through
 * OnChange().
 */
#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/loot/treasures/ITreasuresCreator.h"

namespace actions {
class Movement;
}
namespace ads {
class AnalyticsRaft;
}
namespace app {
struct ExtraSettings;
class ResourceManager;
struct StatisticsAdd;
class StatisticsManager;
}  // namespace app
namespace framework {
class LocalizationManager;
}

namespace loot {

class TreasureComponentMarker;
struct TreasureResHit;

// One record holds both numbers, so they are written together.
struct TreasuresCollectorSaveValue {
    int Collect = 0;
    int Max = -1;  // so far nobody has set a bound
    FIELDS(Collect, Max)
    bool operator==(const TreasuresCollectorSaveValue&) const = default;
};

struct TreasuresCollectorNeeds {
    using FromContainer = void;
    app::SavedRecord<TreasuresCollectorSaveValue, "collect.treasures.now"> _value;
    app::ExtraSettings& _extraSettings;
    // Told to stop once the bound is reached.
    ITreasuresCreator& _creator;
    TreasureResHit& _treasureResHit;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsManager& _statistics;
    ads::AnalyticsRaft& _analytics;
    actions::Movement& _movement;
    framework::LocalizationManager& _localization;
    app::ResourceManager& _resources;
};

// Counts the skulls in the player's arms. At the bound no more lie about.
class TreasuresCollector final : public engine::Implements<ITreasuresCollector>, TreasuresCollectorNeeds {
public:
    explicit TreasuresCollector(TreasuresCollectorNeeds needs);
    void MakeRoom() override;
    // Sends the count first, then the bound. It fires on changes, so a new listener should read
    // the getters for its first values.
    const engine::Signal<int, int>& OnChange() const override { return _onChange; }
    int GetCurrentCollected() const override { return _value->Collect; }
    int GetCurrentMax() const override { return _value->Max; }
    // Lowers count and bound alike.
    void TakeCollected(int count) override;
    void Add() override;

private:
    // Code that changes the record has to end with this call, or the change is neither stored nor
    // announced.
    void Save();
    // Runs on the same signal as the creator's handler of that name.
    void OnTaken(TreasureComponentMarker& treasure);
    void ShowMessage(const TreasureComponentMarker& treasure);
    engine::Signal<int, int> _onChange;
};

}  // namespace loot
