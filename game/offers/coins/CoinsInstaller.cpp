#include "engine/scene/Installer.h"
#include "game/offers/coins/CoinsValue.h"

namespace offers {

class CoinsChangerManager;
class CoinsGetterManager;
class CoinsListener;
struct ICoins;

class CoinsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<CoinsAdd, CoinsSub, CoinsRefresh>();
        Bind<CoinsListener>().AtStart();
        Bind<CoinsGetterManager>().As<ICoins>();
        Bind<CoinsChangerManager>();
    }
};

}  // namespace offers

INSTALLER_OF("Game", offers::CoinsInstaller)
