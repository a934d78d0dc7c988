/*
 * Binds the banners' manager, data, window and signals, and picks who handles taps by the name of
 * the scene the installer stands in.
 */
#include "game/ui/alerts/AlertsInstaller.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Scenes.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/alerts/AlertsManager.h"
#include "game/ui/alerts/AlertsWindow.h"

namespace assembly {
class AlertActions;
}

namespace ui {

// Outside the game scene a tap on a banner does nothing.
class FooAlertActions final : public engine::Implements<IAlertActions> {
public:
    void Act(AlertActionClickType, const std::string&) override {}
};

void AlertsInstaller::InstallBindings() {
    Bind<AlertsManager>().Unnamed().AtStart();
    // The scene itself is tested first, as an installer without one falls back to the class that
    // does nothing.
    const bool isGame = Object().GetScene() && Object().GetScene()->Name() == "Game";
    // AlertsManager takes IAlertActions by reference, so one of the two has to be bound in either
    // case.
    if (isGame)
        Bind<assembly::AlertActions>().As<IAlertActions>();
    else
        Bind<FooAlertActions>().As<IAlertActions>();
    Bind<AlertData>();
    Declare<AlertsShow, AlertsWithOwnDataShow, AlertsHide>();
    BindWindow<AlertsWindow>("AlertsWindow");
}

}  // namespace ui

SERVICE(ui::FooAlertActions)
INSTALLER(ui::AlertsInstaller)
