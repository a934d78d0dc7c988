#pragma once
// Counts what players do. The local level is the present life; death adds it to the global one.

#include "engine/container/Container.h"
#include "engine/core/Text.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/app/statistics/Storage.h"

#include <string>
#include <unordered_map>

namespace framework {
struct GameWiped;
}

namespace app {

struct Snapshot;

struct StatisticEntry {
    double Total = 0;
    double Average = 0;  // of all amounts but the last
    int Count = 0;
    double Last = 0;
    FIELDS(Total, Average, Count, Last)

    static StatisticEntry Of(double value) { return {value, value, 1, value}; }
    StatisticEntry operator+(const StatisticEntry& added) const {
        return {Total + added.Total, Total / Count, engine::ToInt(Count + 1.), added.Last};
    }
    bool operator==(const StatisticEntry&) const = default;
};

struct StatisticsManagerNeeds {
    using FromContainer = void;
    framework::IDataService& _db;
    StatisticsInc& _inc;
    StatisticsAdd& _add;
    StatisticsSet& _set;
    StatisticsChange& _change;
    StatisticsHappened& _happened;
    StatisticEvent& _event;
    Snapshot& _snapshot;
    framework::GameWiped& _gameWiped;
};

class StatisticsManager final : public engine::Implements<engine::IInitializable>, StatisticsManagerNeeds {
public:
    explicit StatisticsManager(StatisticsManagerNeeds needs);
    void Initialize() override;

    double Get(const std::string& key) const;  // in this life
    StatisticEntry GetLocalEntry(const std::string& key) const;
    const StatisticEntry* GetGlobalEntry(const std::string& key) const { return _globalEntries.Find(key); }
    StatisticEntry GetEntry(const std::string& key) const;  // of all lives

    // StatisticEvent is fired for keys that somebody listens to.
    void Listen(const std::string& key) { ++_keyEvents[key]; }
    void Unlisten(const std::string& key);

    void AddPlayerTime(int seconds);
    void SaveLocal() { _local.Save(), _localEntries.Save(); }
    void SaveChanges() { _local.SaveChanges(), _localEntries.SaveChanges(); }
    void SaveGlobal();  // adds the present life to the global level
    void ClearLocalEntry(const std::string& key);
    void ClearAll() { _local.Clear(), _localEntries.Clear(), _globalEntries.Clear(); }
    void Remove(const std::string& key) { _local.Remove(key), _localEntries.Remove(key), _globalEntries.Remove(key); }

private:
    void Load();
    void OnInc(const std::string& key);
    void OnAdd(const std::string& key, double amount);
    void OnSet(const std::string& key, double value);
    void Tell(const std::string& key);

    Storage<double> _local;
    Storage<StatisticEntry> _localEntries, _globalEntries;
    std::unordered_map<std::string, int> _keyEvents;
};

}  // namespace app
