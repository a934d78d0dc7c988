#include "engine/scene/Installer.h"

namespace shop {

class IAPsDataBase;
class MarketController;

class MarketSettings final : public engine::Installer {  // of the program: the store is offered its products once
public:
    void InstallBindings() override {
        Bind<IAPsDataBase>();
        Bind<MarketController>();
    }
};

}  // namespace shop

INSTALLER(shop::MarketSettings)
