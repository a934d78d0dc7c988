#include "engine/scene/ComponentType.h"
#include "game/app/installers/ViewInstallers.h"

namespace offers {
class EnergyOfferView;
class GotoShopView;
class ManyItemsOfferWindow;
class OneItemOfferWindow;
class SpecialOfferIconPanel;
class TimeOfferIconPanel;
class UISpecialOffer;
}  // namespace offers

namespace app {

void PrefabsInstaller::InstallBindings() {
    BindWindow<offers::UISpecialOffer>("SpecialOfferWindow");
    BindWindow<offers::SpecialOfferIconPanel>("SpecialOfferIcon");
    BindWindow<offers::TimeOfferIconPanel>("TimeOfferIconPanel");
    BindWindow<offers::OneItemOfferWindow>("OneItemOfferWindow");
    BindWindow<offers::GotoShopView>("GotoShop");
    BindWindow<offers::ManyItemsOfferWindow>("OfferManyThingsWindow");
    BindWindow<offers::EnergyOfferView>("EnergyOffer");
}

}  // namespace app

INSTALLER(app::PrefabsInstaller)
