/*
 * Registers for "Game" the coin signals and the services that carry them out.
 */
#include "engine/scene/Installer.h"
#include "game/money/coins/CoinsValue.h"

namespace money {

class CoinsChangerManager;
class CoinsGetterManager;
class CoinsListener;
struct ICoins;

class CoinsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<CoinsAdd, CoinsSub, CoinsRefresh>();
        // Its constructor does the listening, so CoinsAdd and CoinsSub reach it only once it
        // exists.
        Bind<CoinsListener>().AtStart();
        Bind<CoinsGetterManager>().As<ICoins>();
        Bind<CoinsChangerManager>();
    }
};

}  // namespace money

INSTALLER_OF("Game", money::CoinsInstaller)
