#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "game/app/save/SavedRecord.h"
#include "game/app/settings/Range.h"
#include "game/player/scales/ICharacteristicManager.h"

#include <map>
#include <memory>
#include <vector>

namespace app {
class AbTestManager;
class PlayerManager;
struct CharacteristicChanged;
}  // namespace app

namespace player {

class CharacteristicsData;
class PlayerStatus;
struct IHealth;

struct SavedCharacteristics {
    struct Data {
        std::string Uid;
        int Value = 0;
        app::Range Range;
        FIELDS(Uid, Value, Range)
        bool operator==(const Data&) const = default;
    };
    std::vector<Data> Datas;
    FIELDS(Datas)
    bool operator==(const SavedCharacteristics&) const = default;
};

struct CharacteristicsManagerNeeds {
    using FromContainer = void;
    CharacteristicsData& _characteristicsData;
    app::CharacteristicChanged& _characteristicChanged;
    PlayerStatus& _playerStatus;  // shows hunger and thirst: kept in step with their scales
    app::PlayerManager& _playerManager;
    IHealth& _health;
    app::AbTestManager& _abTestManager;
    app::Snapshot& _snapshot;
    app::SavedRecord<SavedCharacteristics, "player.characteristics"> _saved;
};

class CharacteristicsManager final : public engine::Implements<ICharacteristicManager>, CharacteristicsManagerNeeds {
public:
    static constexpr const char *POSITION = "Position", *ARMOR = "Armor", *HUNGER = "Hunger", *THIRST = "Thirst",
                                *INVULNERABILITY = "Invulnerability";
    static inline engine::Global<bool> IsImmortal{false, engine::Renew::WithScene};  // nothing lowers his health

    explicit CharacteristicsManager(CharacteristicsManagerNeeds needs);

    std::string GetAllInfo() override;
    ICharacteristic* GetCharacteristic(const std::string& uid) override;
    void Change(const std::string& uid, const ChangesData& change) override;
    ChangesData Lend(const std::string& uid, const ChangesData& change) override;
    void TakeBack(const std::string& uid, const ChangesData& change) override;
    void AddCharacteristic(const std::string& uid, int value) override;
    void Save() override;
    void Load() override;
    void New() override;
    const CharacteristicData* GetCharacteristicsData(const std::string& uid) const override;

private:
    struct Entry {
        std::unique_ptr<ICharacteristic> scale;
        int lent = 0, lentMax = 0, lentMin = 0;  // how much of its value and bounds is only lent
    };
    Entry* Find(const std::string& uid);
    void Create();
    void AddNewStatuses();
    void Add(const CharacteristicData& row);
    void UpdatePlayerStatus(const ICharacteristic& scale);
    void CheckBuff(const std::string& uid);

    std::map<std::string, Entry> _characteristics;
    bool _loaded = false;
};

}  // namespace player
