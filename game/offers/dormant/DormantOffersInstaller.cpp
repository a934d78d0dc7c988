#include "game/ui/windows/ViewInstallers.h"

namespace offers {

class GotoShopManager;
class ManyItemsOfferManager;
class NewYearInfoWindowManager;
class NewYearInfoWindowView;
class NewYearItemPurchaseManager;
class NewYearItemPurchaseView;
class NewYearSkinInitializer;
class NewYearWindowManager;
class NewYearWindowView;
class OneItemOfferManager;
class OneItemOfferStarter;
class SpecialOfferIconManager;
class SpecialOfferManager;
class SpecialOfferStarter;

// Offers that nothing opens. Each is made when somebody asks for it.
class DormantOffersInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<OneItemOfferManager>();
        Bind<OneItemOfferStarter>();
        Bind<ManyItemsOfferManager>();
        Bind<GotoShopManager>();
        Bind<SpecialOfferStarter>();
        Bind<SpecialOfferManager>();
        Bind<SpecialOfferIconManager>();
        Bind<NewYearSkinInitializer>();
        Bind<NewYearWindowManager>();
        BindWindow<NewYearWindowView>("NewYearWindow");
        Bind<NewYearInfoWindowManager>();
        BindWindow<NewYearInfoWindowView>("NewYearInfoWindow");
        Bind<NewYearItemPurchaseManager>();
        BindWindow<NewYearItemPurchaseView>("NewYearItemPurchase");
    }
};

}  // namespace offers

INSTALLER_OF("Game", offers::DormantOffersInstaller)
