#include "game/framework/dormant/CloudSave.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/Timestamps.h"

namespace framework {
namespace {

constexpr const char* SaveKey = "GameData";

}  // namespace

void SaveGameService::Transaction(TransactionCurrency currency, const std::string& item, int price, int amount) {
    _transactions.push_back({_timestamp.Timestamp(), currency, item, price, amount});
}

GameData SaveGameService::BuildSnapshot() const {
    return {.Version = 1,
            .Coins = _pocket.Currency(),
            .HasVip = _pocket.HasNoAds(),
            .Transactions = _transactions,
            .Saves = _saves,
            .MusicVolume = _settings.Music(),
            .SoundVolume = _settings.Sound(),
            .Language = _settings.CurrentLanguage()};
}

void DataManager::Commit() {
    _dataService.SetObject(SaveKey, _saveGameService.BuildSnapshot());
    _dataService.Save();
}

std::optional<GameData> DataManager::Load() {
    if (_saveGameTypeChecker.HasCloudVersion()) return Download();
    if (_saveGameTypeChecker.HasOldVersion()) return Recover();
    if (_saveGameTypeChecker.HasSavedVersion()) return _dataService.GetObject<GameData>(SaveKey);
    return Create();
}

}  // namespace framework

SERVICE(framework::SaveGameService)
SERVICE(framework::DataManager)
