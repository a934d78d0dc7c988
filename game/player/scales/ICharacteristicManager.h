#pragma once
// The player's scales: hunger, thirst, armour, where he stands, the hour of the day. Health is asked for at IHealth,
// and changed here, too.

#include "engine/core/Fields.h"

#include <string>

namespace player {

struct CharacteristicData;

ENUM(EffectType, to, up, down, maxLimit, minLimit, increment)

// Asks for a change of a characteristic.
struct ChangesData {
    EffectType Type = EffectType::to;
    int Goal = 0;
    int Value = 0;       // the step
    std::string Source;  // who asks
};

// A named part of a scale, both ends included.
struct Interval {
    std::string Name;
    int Max = 0, Min = 0;
};

struct ICharacteristic {
    virtual ~ICharacteristic() = default;
    virtual const std::string& Name() const = 0;
    virtual int Max() const = 0;
    virtual int Min() const = 0;
    virtual int Value() const = 0;
    virtual const Interval* CurrentState() const = 0;  // the band that the value is in; may be none
    virtual void Change(const ChangesData& change) = 0;
    virtual void Listen(engine::Callback<int /*value*/, int /*min*/, int /*max*/> onChange) = 0;  // one at a time
    virtual void Unlisten() = 0;
};

struct ICharacteristicManager {
    virtual ~ICharacteristicManager() = default;
    virtual std::string GetAllInfo() = 0;                                    // for testers
    virtual ICharacteristic* GetCharacteristic(const std::string& uid) = 0;  // none for "Health", too
    virtual void Change(const std::string& uid, const ChangesData& change) = 0;
    // Changes a scale for a time: no save keeps that. Returns the change that takes back what came of it.
    virtual ChangesData Lend(const std::string& uid, const ChangesData& change) = 0;
    virtual void TakeBack(const std::string& uid, const ChangesData& change) = 0;
    virtual void AddCharacteristic(const std::string& uid, int value) = 0;  // changes none that is there
    virtual void Save() = 0;
    virtual void Load() = 0;  // once a scene
    virtual void New() = 0;
    virtual const CharacteristicData* GetCharacteristicsData(const std::string& uid) const = 0;  // its row; or none
};

}  // namespace player
