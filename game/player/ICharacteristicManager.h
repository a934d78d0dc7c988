#pragma once
#include "engine/core/Fields.h"

#include <string>

namespace player {

ENUM(EffectType, to, up, down, maxLimit, minLimit, increment)

// Asks for a change of a characteristic.
struct ChangesData {
    EffectType Type = EffectType::to;
    int Goal = 0;
    int Value = 0;       // the step
    std::string Source;  // who asks
};

struct ICharacteristic {
    virtual ~ICharacteristic() = default;
    virtual const std::string& Name() const = 0;
    virtual int Max() const = 0;
    virtual int Min() const = 0;
    virtual int Value() const = 0;
};

struct ICharacteristicManager {
    virtual ~ICharacteristicManager() = default;
    virtual ICharacteristic* GetCharacteristic(const std::string& uid) = 0;  // none when there is none
    virtual void Change(const std::string& uid, const ChangesData& change) = 0;
    virtual void Save() = 0;
    virtual void Load() = 0;
    virtual void New() = 0;
};

}  // namespace player
