#include "engine/scene/Installer.h"
#include "game/offers/dublons/DublonSignals.h"

namespace offers {

class DublonsManager;

class DublonsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<DublonsManager>().AtStart();
        Declare<dublon::Add, dublon::Subtract, dublon::SubtractExtended, dublon::DelayedSubtract,
                dublon::DublonsRefresh, dublon::ShowOffer>();
    }
};

}  // namespace offers

INSTALLER_OF("Game", offers::DublonsInstaller)
