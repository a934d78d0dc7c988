#include "game/app/installers/ViewInstallers.h"

namespace items {

class DurabilityDamageResolver;
class EquipmentSlots;

class InventoryInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<EquipmentSlots>();
        BindInScene<DurabilityDamageResolver>();
    }
};

}  // namespace items

INSTALLER_OF("Game", items::InventoryInstaller)
