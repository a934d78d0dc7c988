#pragma once
// Services of the player's state that nothing moves yet.

#include "engine/container/Container.h"
#include "game/player/ICharacteristicManager.h"

namespace player {

class CharacteristicsManager final : public engine::Implements<ICharacteristicManager> {
public:
    ICharacteristic* GetCharacteristic(const std::string&) override { return nullptr; }
    void Change(const std::string&, const ChangesData&) override {}
    void Save() override {}
    void Load() override {}
    void New() override {}
};

class EffectsManager final : public engine::Implements<> {
public:
    void Load() {}
    void Save() {}
    void Clear() {}
};

class SkillEffectsManager final : public engine::Implements<> {
public:
    static float GetSkillEffectCoefFromDictionary(int /*skillEffectType*/) { return 1; }
};

class SkillsManager final : public engine::Implements<> {
public:
    int SkillCount() const { return 0; }
};

class ScoreItemsForGameOver final : public engine::Implements<> {
public:
    void ClearAllThingsInventory() {}
    void ClearAllThingsChest() {}
};

class DeathController final : public engine::Implements<> {
public:
    void OnKill() {}
};

}  // namespace player
