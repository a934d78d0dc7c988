#include "game/app/installers/ViewInstallers.h"
#include "game/offers/missing/TryRemoveItems.h"

namespace offers {

class BackpacksOfferListener;
class BigBackpackOfferWindow;
class BigBackpackOfferWindowManager;
class DublonOffer3Manager;
class DublonOffer3Window;
class DublonOffer3WindowManager;
class DublonOfferWindow;
class DublonOfferWindowManager;
class DublonOffersManager;
class FoodOfferListener;
class FoodOfferWindow;
class FoodOfferWindowManager;
class KeyOfferListener;
class KeysOfferWindow;
class KeysOfferWindowManager;
class OffersData;
class ThingsOfferData;
class ThingsOfferListener;
class ThingsOfferManager;
class ThingsOfferWindow;
class ThingsOfferWindowManager;
class TryRemoveListener;

class OffersInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<OffersData>();
        Bind<ThingsOfferData>();
        InstallDublonOffers();
        InstallThingsOffers();
        InstallBackpackOffers();
        InstallKeyOffers();
        InstallFoodOffers();
    }

private:
    void InstallDublonOffers() {
        Bind<DublonOffersManager>().AtStart();
        Bind<DublonOfferWindowManager>();
        BindWindow<DublonOfferWindow>("DublonOfferWindow");
        Bind<DublonOffer3Manager>().AtStart();
        Bind<DublonOffer3WindowManager>();
        BindWindow<DublonOffer3Window>("DublonOfferWindow3Purchases");
    }
    void InstallThingsOffers() {
        Bind<ThingsOfferListener>().AtStart();
        Bind<ThingsOfferManager>();
        Declare<ThingsOfferNeed, TryRemoveItems>();
        Bind<ThingsOfferWindowManager>();
        BindWindow<ThingsOfferWindow>("ThingsOfferWindow");
        Bind<TryRemoveListener>().AtStart();
    }
    void InstallBackpackOffers() {
        Bind<BigBackpackOfferWindowManager>();
        BindWindow<BigBackpackOfferWindow>("BigBackpackOfferWindow");
        Declare<BackpacksOfferNeed>();
        Bind<BackpacksOfferListener>().AtStart();
    }
    void InstallKeyOffers() {
        Declare<KeyOfferNeed>();
        Bind<KeyOfferListener>().AtStart();
        Bind<KeysOfferWindowManager>();
        BindWindow<KeysOfferWindow>("KeysOffer");
    }
    void InstallFoodOffers() {
        Declare<FoodOfferNeed>();
        Bind<FoodOfferListener>().AtStart();
        Bind<FoodOfferWindowManager>();
        BindWindow<FoodOfferWindow>("FoodOfferWindow");
    }
};

}  // namespace offers

INSTALLER_OF("Game", offers::OffersInstaller)
