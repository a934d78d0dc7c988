#pragma once
#include "engine/container/Container.h"
#include "game/player/scales/ICharacteristicManager.h"

namespace player {

// Nothing moves yet.
class CharacteristicsManager final : public engine::Implements<ICharacteristicManager> {
public:
    static constexpr const char *POSITION = "Position", *ARMOR = "Armor", *HUNGER = "Hunger", *THIRST = "Thirst",
                                *INVULNERABILITY = "Invulnerability";

    std::string GetAllInfo() override { return {}; }
    ICharacteristic* GetCharacteristic(const std::string&) override { return nullptr; }
    void Change(const std::string&, const ChangesData&) override {}
    void AddCharacteristic(const std::string&, int) override {}
    void Save() override {}
    void Load() override {}
    void New() override {}
    const CharacteristicData* GetCharacteristicsData(const std::string&) const override { return nullptr; }
};

}  // namespace player
