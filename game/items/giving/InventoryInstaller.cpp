#include "game/ui/windows/ViewInstallers.h"

namespace items {

class DurabilityDamageResolver;
class EquipmentSlots;

class InventoryInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<EquipmentSlots>();
        BindInScene<DurabilityDamageResolver>();
    }
};

}  // namespace items

INSTALLER_OF("Game", items::InventoryInstaller)
