/*
 * Registers for "Game" the dublon signals and the manager that answers them.
 */
#include "engine/scene/Installer.h"
#include "game/money/dublons/DublonSignals.h"

namespace money {

class DublonsManager;

class DublonsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        // Its constructor subscribes to the signals, so one fired before it exists would not reach
        // it.
        Bind<DublonsManager>().AtStart();
        Declare<dublon::Add, dublon::Subtract, dublon::SubtractExtended, dublon::DelayedSubtract,
                dublon::DublonsRefresh, dublon::ShowOffer>();
    }
};

}  // namespace money

INSTALLER_OF("Game", money::DublonsInstaller)
