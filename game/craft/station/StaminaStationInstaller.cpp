#include "game/ui/windows/ViewInstallers.h"

namespace craft {

class AvailabilityStationRecipe;
class CraftStaminaManager;
class CraftStaminaUpWindowManager;
class EffectsForItem;
class StaminaPanelManager;
class StaminaPanelView;
class StaminaStationPanelManager;
class StaminaStationPanelView;
class StationRecipeNotEnoughResManager;
class StationRecipeNotEnoughResView;

class StaminaStationInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        BindStamina();
        BindStation();
    }

private:
    void BindStamina() {
        Bind<CraftStaminaManager>().AtStart();
        Bind<StaminaPanelManager>();
        BindWindow<StaminaPanelView>("StaminaView");
        Bind<CraftStaminaUpWindowManager>();
    }
    void BindStation() {
        Bind<StaminaStationPanelManager>();
        BindWindow<StaminaStationPanelView>("StaminaStation");
        Bind<AvailabilityStationRecipe>();
        Bind<EffectsForItem>();
        Bind<StationRecipeNotEnoughResManager>();
        BindWindow<StationRecipeNotEnoughResView>("StationRecipeNotEnoughRes");
    }
};

}  // namespace craft

INSTALLER_OF("Game", craft::StaminaStationInstaller)
