/*
 * Binds the two windows of the locks under their names, each together with the manager that works
 * with it, and registers this for "Game".
 */
#include "game/ui/windows/ViewInstallers.h"

namespace loot {

class LongUnlockManager;
class LongUnlockNotEnoughResManager;
class LongUnlockNotEnoughResView;
class ModernLongUnlockPanel;

class LongUnlockInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        BindWindow<LongUnlockNotEnoughResView>("LongUnlockNotEnoughRes");
        Bind<LongUnlockNotEnoughResManager>();
        BindWindow<ModernLongUnlockPanel>("ModernLongUnlockPanel");
        Bind<LongUnlockManager>();
    }
};

}  // namespace loot

INSTALLER_OF("Game", loot::LongUnlockInstaller)
