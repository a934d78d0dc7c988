/*
 * Binds the shared windows of the interface and the managers and helpers that go with them, such
 * as hints, popups and shading. The classes are only declared here, since the bindings name them
 * without using their members. Where a string is given, it is the name that goes with the bound
 * type.
 */
#include "game/ui/windows/ViewInstallers.h"

namespace ui {

class AlertAttentionPopupManager;
class HintStatusCenterView;
class HintStatusManager;
class HintStatusView;
class HintWithButtonView;
class InteractableSelecterInventory;
class Shading;
class SmoothDisappearManager;
class UIAlertAttentionPopup;
class UIPopupWindow1Button;
class WindowPauseSystem;
class YesNoPopup;
class YesNoPopupManager;

class UiInstaller final : public SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<HintStatusManager>();
        BindWindow<HintStatusView>("HintView");
        BindInterfaceWindow<HintWithButtonView>("HintButtonView");
        BindWindow<HintStatusCenterView>("HintCenterView");
        Bind<YesNoPopupManager>();
        Bind<AlertAttentionPopupManager>();
        BindWindow<YesNoPopup>("YesNoPopup");
        BindWindow<UIAlertAttentionPopup>("AlertAttentionPopup");
        BindWindow<UIPopupWindow1Button>("AlertSplashScreen");
        BindInterfaceWindow<Shading>("Shading");
        BindCopy<InteractableSelecterInventory>("Helpers/InteractableSelecterInventory");
        // The only binding here that is marked AtStart.
        Bind<WindowPauseSystem>().AtStart();
        Bind<SmoothDisappearManager>();
    }
};

}  // namespace ui

INSTALLER(ui::UiInstaller)
