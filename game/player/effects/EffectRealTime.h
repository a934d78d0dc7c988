#pragma once
#include "engine/container/Container.h"

#include <string>

namespace framework {
class TimeExit;
}

namespace player {

class EffectFabric;
class EffectsData;
struct EffectData;
struct ICharacteristicManager;
struct IEffectChanges;
struct IHealth;

// Hunger and thirst run on while the game is closed. Time away leaves the player alive.
class EffectRealTime final : public engine::Implements<> {
public:
    static constexpr int MostSeconds = 7 * 24 * 3600;

    EffectRealTime(EffectFabric& effectFabric, EffectsData& effectsData, ICharacteristicManager& characteristicsManager,
                   IHealth& health, framework::TimeExit& timeExit);
    void Activate(IEffectChanges& changes);
    bool IsActualStateOfCharacteristic(const std::string& effect) const;  // "Hunger.norm" while hunger is in that band

private:
    bool Act(const EffectData& effect, int second, IEffectChanges& changes);
    float Value(const std::string& characteristic) const;

    EffectFabric& _effectFabric;
    EffectsData& _effectsData;
    ICharacteristicManager& _characteristicsManager;
    IHealth& _health;
    framework::TimeExit& _timeExit;
};

}  // namespace player
