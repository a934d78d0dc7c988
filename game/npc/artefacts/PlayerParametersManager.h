/*
 * Gives the fight figures of the player as computed from his backpacks, the weapon models and the
 * effects data. It holds references to these three and no state that changes, so they must outlive
 * it.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/npc/artefacts/ArtefactValue.h"
#include "game/npc/artefacts/IPlayerParameters.h"

namespace actions {
class WeaponModels;
struct WeaponModel;
}  // namespace actions
namespace items {
class PlayerBackpacksManager;
}
namespace player {
class EffectsData;
}

namespace npc {

// Weapons and clothes as they are; finds add nothing yet.
class PlayerParametersManager final : public engine::Implements<IPlayerParameters> {
public:
    PlayerParametersManager(items::PlayerBackpacksManager& backpacks, actions::WeaponModels& weapons,
                            player::EffectsData& effects)
        : _backpacks(backpacks), _weapons(weapons), _effects(effects) {}

    // 0 whichever type is asked for, so a sum that includes it stays as it was.
    float GetParameter(FightParametersType) const override { return 0; }
    // The list is empty and never filled. The reference is to a member and holds as long as this
    // manager does.
    const std::vector<FightParameterValue>& GetAll() const override { return _values; }
    int GetFullArmor() const override;
    int GetFullCritChance() const override;
    int GetFullCritDamage() const override;
    float GetFullTimeAttackSpeed() const override;
    std::pair<float, float> GetFullDamage() const override;
    // Neither rare nor artefactUnique affects the result; the uid alone decides.
    std::pair<int, int> GetItemDamage(const std::string& uid, int rare, int artefactUnique) const override;
    int GetArtefactArmor(const std::string& uid, int rare) const override;

private:
    // May be null, so each caller checks before reading the model.
    const actions::WeaponModel* InHand() const;
    items::PlayerBackpacksManager& _backpacks;
    actions::WeaponModels& _weapons;
    player::EffectsData& _effects;
    const std::vector<FightParameterValue> _values;
};

}  // namespace npc
