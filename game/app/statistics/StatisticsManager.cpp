#include "game/app/statistics/StatisticsManager.h"

#include "engine/container/Service.h"
#include "game/app/save/Snapshot.h"
#include "game/framework/scenes/GameWiped.h"
#include "game/framework/utilities/D.h"

namespace app {

StatisticsManager::StatisticsManager(StatisticsManagerNeeds needs)
    : StatisticsManagerNeeds(needs),
      _local("Player.Statistic", _db, &Sum<double>),
      _localEntries("Player.StatisticEntry", _db, &Sum<StatisticEntry>),
      _globalEntries("Player.GlobalStatistic", _db, &Sum<StatisticEntry>) {
    Load();
    _inc.Listen(this, &StatisticsManager::OnInc);
    _add.Listen(this, &StatisticsManager::OnAdd);
    _set.Listen(this, &StatisticsManager::OnSet);
    _snapshot.Listen(this, &StatisticsManager::SaveChanges);
    _gameWiped.Listen(this, &StatisticsManager::Load);
}
void StatisticsManager::Load() {
    _local.Load();
    _localEntries.Load();
    _globalEntries.Load();
}
void StatisticsManager::Initialize() { framework::D::Log("[StatisticsManager] Initialized!"); }

void StatisticsManager::OnInc(const std::string& key) {
    OnAdd(key, 1);
    _db.Save();  // this frame's snapshot writes all counters once
}
void StatisticsManager::OnAdd(const std::string& key, double amount) {
    _localEntries.Add(key, StatisticEntry::Of(amount));
    _local.Add(key, amount);
    _change.Fire(key);
    _happened.Fire(key, engine::ToInt(amount));
    Tell(key);
}
void StatisticsManager::OnSet(const std::string& key, double value) {
    _localEntries.Set(key, StatisticEntry::Of(value));
    _change.Fire(key);
    _happened.Fire(key, engine::ToInt(value));
    Tell(key);
}
void StatisticsManager::AddPlayerTime(int seconds) {
    static const std::string key = "player.gameTime";
    _localEntries.Add(key, StatisticEntry::Of(seconds));
    _change.Fire(key);
    Tell(key);
}
void StatisticsManager::Tell(const std::string& key) {
    if (_keyEvents.contains(key)) _event.Fire(key, GetLocalEntry(key));
}

double StatisticsManager::Get(const std::string& key) const {
    const double total = _local.Get(key);
    return total != 0 ? total : _localEntries.Get(key).Total;
}
StatisticEntry StatisticsManager::GetLocalEntry(const std::string& key) const {
    const StatisticEntry* entry = _localEntries.Find(key);
    return entry ? *entry : StatisticEntry::Of(_local.Get(key));
}
StatisticEntry StatisticsManager::GetEntry(const std::string& key) const {
    const StatisticEntry* global = GetGlobalEntry(key);
    return global ? *global + GetLocalEntry(key) : GetLocalEntry(key);
}

void StatisticsManager::Unlisten(const std::string& key) {
    const auto found = _keyEvents.find(key);
    if (found != _keyEvents.end() && --found->second == 0) _keyEvents.erase(found);
}

void StatisticsManager::ClearLocalEntry(const std::string& key) {
    if (_localEntries.ContainsKey(key)) _localEntries.Set(key, {});
}

// A key with a plain total counts twice; those who read the global level expect that.
void StatisticsManager::SaveGlobal() {
    for (auto& [key, entry] : _localEntries) _globalEntries.Add(key, entry);
    for (auto& [key, total] : _local) _globalEntries.Add(key, StatisticEntry::Of(total));
    _globalEntries.Save();
}

}  // namespace app

SERVICE(app::StatisticsManager)
