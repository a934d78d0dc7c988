#pragma once
// The player's account as one record, ready to be exchanged with a copy in a cloud. No cloud is connected.

#include "engine/container/Container.h"
#include "engine/core/Fields.h"

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace framework {

struct IDataService;
struct ITimestamp;

ENUM(TransactionCurrency, Coins, Money, Initial, Gift)

struct Transaction {
    std::int64_t Timestamp = 0;
    TransactionCurrency Currency = TransactionCurrency::Coins;
    std::string Item;
    int Price = 0, Amount = 0;
    FIELDS(Timestamp, Currency, Item, Price, Amount)
};

struct SaveGame {
    std::string Uid, Data;
    FIELDS(Uid, Data)
};

struct GameData {
    int Version = 0, Coins = 0;
    bool HasVip = false;
    std::vector<Transaction> Transactions;
    std::vector<SaveGame> Saves;
    float MusicVolume = 1, SoundVolume = 1;
    std::string Language = "en";
    FIELDS(Version, Coins, HasVip, Transactions, Saves, MusicVolume, SoundVolume, Language)
};

struct IPocket {
    virtual ~IPocket() = default;
    virtual void Give(int amount) = 0;
    virtual void Take(int amount) = 0;
    virtual int Currency() const = 0;
    virtual bool HasNoAds() const = 0;
    virtual void SetHasNoAds(bool hasNoAds) = 0;
};

struct IGameSettings {
    virtual ~IGameSettings() = default;
    virtual std::string CurrentLanguage() const = 0;
    virtual void SetCurrentLanguage(const std::string& language) = 0;
    virtual float Music() const = 0;
    virtual void SetMusic(float volume) = 0;
    virtual float Sound() const = 0;
    virtual void SetSound(float volume) = 0;
};

struct ISaveGameTypeChecker {
    virtual ~ISaveGameTypeChecker() = default;
    virtual bool HasCloudVersion() const = 0;
    virtual bool HasOldVersion() const = 0;
    virtual bool HasSavedVersion() const = 0;
    virtual bool FirstRun() const = 0;
};

class SaveGameService final : public engine::Implements<> {
public:
    SaveGameService(IPocket& pocket, ITimestamp& timestamp, IGameSettings& settings)
        : _pocket(pocket), _timestamp(timestamp), _settings(settings) {}
    void Transaction(TransactionCurrency currency, const std::string& item, int price, int amount);
    GameData BuildSnapshot() const;

private:
    IPocket& _pocket;
    ITimestamp& _timestamp;
    IGameSettings& _settings;
    std::vector<framework::Transaction> _transactions;
    std::vector<SaveGame> _saves;
};

class DataManager final : public engine::Implements<> {
public:
    DataManager(SaveGameService& saveGameService, ISaveGameTypeChecker& saveGameTypeChecker, IDataService& dataService)
        : _saveGameService(saveGameService), _saveGameTypeChecker(saveGameTypeChecker), _dataService(dataService) {}
    void Commit();
    GameData Create() const { return _saveGameService.BuildSnapshot(); }
    std::optional<GameData> Download() const { return {}; }
    std::optional<GameData> Recover() const { return {}; }
    std::optional<GameData> Load();  // from the cloud, an older version, the last commit, or a fresh one

private:
    SaveGameService& _saveGameService;
    ISaveGameTypeChecker& _saveGameTypeChecker;
    IDataService& _dataService;
};

}  // namespace framework
