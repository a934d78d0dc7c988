#include "game/ui/kit/KitSceneInstaller.h"

#include "engine/scene/ComponentType.h"
#include "game/ui/hints/HintStatusManager.h"
#include "game/ui/popups/AlertAttentionPopup.h"
#include "game/ui/popups/Countdown.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/windows/NavigationStack.h"
#include "game/ui/windows/PrefabsFactory.h"
#include "game/ui/windows/WindowPauseSystem.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsOpenSequencer.h"
#include "game/world/WorldSignals.h"

namespace ui {

class HintStatusCenterView;
class HintStatusView;
class HintWithButtonView;

void KitSceneInstaller::InstallBindings() {
    Declare<OnBack, OnBackFull, OnBackWindow, WindowOpened, RootWindowOpened, TempBlockWindows,
            world::PlaySoundSignal>();
    BindInScene<UIHudController>();
    BindInScene<UIHudInterface>();
    BindInScene<UiHudInvisible>();
    BindInScene<UIHudDialogs>();
    BindInScene<UIHudPerspective>();
    Bind<PrefabsFactory>();
    Bind<NavigationStack>();
    Bind<WindowsController>();
    Bind<WindowsOpenSequencer>();
    Bind<WindowPauseSystem>().AtStart();

    Bind<YesNoPopupManager>();
    BindWindow<YesNoPopup>("YesNoPopup");
    Bind<AlertAttentionPopupManager>();
    BindWindow<UIAlertAttentionPopup>("AlertAttentionPopup");
    Bind<CountdownManager>();
    BindWindow<CountdownView>("Countdown");
    Bind<HintStatusManager>();
    BindWindow<HintStatusView>("HintView");
    BindWindow<HintStatusCenterView>("HintCenterView");
    BindInterfaceWindow<HintWithButtonView>("HintButtonView");
}

}  // namespace ui

INSTALLER(ui::KitSceneInstaller)
