/*
 * Registers the offers with the container of "Game": data tables, signals, listeners, window
 * managers and the views they drive. The groups are not independent. A TryRemoveItems request is
 * answered by TryRemoveListener, which fires ThingsOfferNeed; ThingsOfferListener takes that and
 * either opens a popup or fires KeyOfferNeed, which is declared in another group.
 */
#include "game/items/consuming/TryRemoveItems.h"
#include "game/ui/windows/ViewInstallers.h"

namespace offers {

// Declarations are enough here, since the classes serve just as template arguments and none of
// their members is used.
class EnergyOfferView;
class GotoShopView;
class ManyItemsOfferWindow;
class OneItemOfferWindow;
class SpecialOfferIconPanel;
class TimeOfferIconPanel;
class UISpecialOffer;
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

class OffersInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<OffersData>();
        Bind<ThingsOfferData>();
        InstallDublonOffers();
        InstallThingsOffers();
        InstallBackpackOffers();
        InstallKeyOffers();
        InstallFoodOffers();
        InstallOtherWindows();
    }

private:
    void InstallDublonOffers() {
        Bind<DublonOffersManager>().AtStart();
        Bind<DublonOfferWindowManager>();
        BindWindow<DublonOfferWindow>("DublonOfferWindow");
        Bind<DublonOffer3Manager>().AtStart();
        Bind<DublonOffer3WindowManager>();
        // The string is a name of its own and need not match the class, so renaming one does not
        // rename the other.
        BindWindow<DublonOffer3Window>("DublonOfferWindow3Purchases");
    }
    void InstallThingsOffers() {
        Bind<ThingsOfferListener>().AtStart();
        Bind<ThingsOfferManager>();
        Declare<items::ThingsOfferNeed, items::TryRemoveItems>();
        Bind<ThingsOfferWindowManager>();
        BindWindow<ThingsOfferWindow>("ThingsOfferWindow");
        // Subscribes to TryRemoveItems in its constructor, so it has to be built before the first
        // request; otherwise neither OnEnough nor OnNotEnough would come from it.
        Bind<TryRemoveListener>().AtStart();
    }
    void InstallBackpackOffers() {
        Bind<BigBackpackOfferWindowManager>();
        BindWindow<BigBackpackOfferWindow>("BigBackpackOfferWindow");
        Declare<items::BackpacksOfferNeed>();
        Bind<BackpacksOfferListener>().AtStart();
    }
    void InstallKeyOffers() {
        // ThingsOfferListener needs this signal in its constructor as well, so it must stay
        // declared even if the key window goes.
        Declare<items::KeyOfferNeed>();
        Bind<KeyOfferListener>().AtStart();
        Bind<KeysOfferWindowManager>();
        BindWindow<KeysOfferWindow>("KeysOffer");
    }
    void InstallFoodOffers() {
        Declare<items::FoodOfferNeed>();
        Bind<FoodOfferListener>().AtStart();
        Bind<FoodOfferWindowManager>();
        BindWindow<FoodOfferWindow>("FoodOfferWindow");
    }
    // Views for which this installer binds no manager or listener.
    void InstallOtherWindows() {
        BindWindow<UISpecialOffer>("SpecialOfferWindow");
        BindWindow<SpecialOfferIconPanel>("SpecialOfferIcon");
        BindWindow<TimeOfferIconPanel>("TimeOfferIconPanel");
        BindWindow<OneItemOfferWindow>("OneItemOfferWindow");
        BindWindow<GotoShopView>("GotoShop");
        BindWindow<ManyItemsOfferWindow>("OfferManyThingsWindow");
        BindWindow<EnergyOfferView>("EnergyOffer");
    }
};

}  // namespace offers

INSTALLER_OF("Game", offers::OffersInstaller)
