#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/Cell.h"
#include "game/items/table/Item.h"
#include "game/npc/artefacts/IPlayerParameters.h"
#include "game/player/effects/EffectsData.h"

namespace npc {

// Clothes protect; finds add nothing yet.
class PlayerParametersManager final : public engine::Implements<IPlayerParameters> {
public:
    PlayerParametersManager(items::PlayerBackpacksManager& backpacks, player::EffectsData& effects)
        : _backpacks(backpacks), _effects(effects) {}
    float GetParameter(FightParametersType) const override { return 0; }
    int GetFullArmor() const override {
        int armor = 0;
        for (const items::Cell& cell : _backpacks.GetEquipment().Cells())
            if (cell.Thing && !cell.IsBroken()) armor += _effects.GetArmor(cell.Thing->Uid.Uid);
        return armor;
    }

private:
    items::PlayerBackpacksManager& _backpacks;
    player::EffectsData& _effects;
};

class FightParametersInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<PlayerParametersManager>();
        Declare<PlayerParametersRefresh>();
    }
};

}  // namespace npc

STAND_IN(npc::PlayerParametersManager)
INSTALLER_OF("Game", npc::FightParametersInstaller)
