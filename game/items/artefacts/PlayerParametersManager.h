#pragma once
#include "engine/container/Container.h"
#include "game/items/artefacts/ArtefactValue.h"
#include "game/items/artefacts/IPlayerParameters.h"

namespace actions {
class WeaponModels;
struct WeaponModel;
}  // namespace actions
namespace app {
struct ItemsRefresh;
}
namespace player {
class EffectsData;
}

namespace items {

class ArtefactRaiseData;
class Items;
class PlayerBackpacksManager;
struct Cell;
struct IArtefactsContainer;

struct PlayerParametersManagerNeeds {
    using FromContainer = void;
    PlayerBackpacksManager& _playerBackpacks;
    IArtefactsContainer& _artefacts;
    PlayerParametersRefresh& _parametersRefresh;
    player::EffectsData& _effects;
    ArtefactRaiseData& _raiseData;
    actions::WeaponModels& _weaponModels;
    Items& _items;
    app::ItemsRefresh& _itemsRefresh;
};

// Reads belt and equipment anew for each answer, so a weapon that broke a moment ago counts no more.
class PlayerParametersManager final : public engine::Implements<IPlayerParameters>, PlayerParametersManagerNeeds {
public:
    explicit PlayerParametersManager(PlayerParametersManagerNeeds needs);

    float GetParameter(FightParametersType type) const override;
    std::vector<FightParameterValue> GetAll() const override;
    int GetFullArmor() const override;
    int GetFullCritChance() const override;
    int GetFullCritDamage() const override;
    float GetFullTimeAttackSpeed() const override;
    std::pair<float, float> GetFullDamage() const override;
    std::pair<int, int> GetItemDamage(const std::string& weapon, int rare, int artefactUnique) const override;
    int GetArtefactArmor(const std::string& item, int rare) const override;

private:
    void Refresh();
    const Cell& Hand() const;
    const actions::WeaponModel* Weapon() const;  // the bare hand in place of a broken one

    std::vector<FightParameterValue> _told;
};

}  // namespace items
