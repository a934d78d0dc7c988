#include "game/ui/kit/KitSceneInstaller.h"

#include "engine/scene/ComponentType.h"
#include "game/ui/hints/HintStatusManager.h"
#include "game/ui/kit/KitPopups.h"
#include "game/ui/kit/KitWindow.h"
#include "game/ui/popups/AlertAttentionPopup.h"
#include "game/ui/popups/Countdown.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/CodePoint.h"
#include "game/ui/windows/NavigationStack.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/PrefabsFactory.h"
#include "game/ui/windows/TempBlockWindows.h"
#include "game/ui/windows/WindowPauseSystem.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsOpenSequencer.h"
#include "game/world/WorldSignals.h"

namespace world {
class AudioPlayer;
}

namespace ui {

class HintStatusCenterView;
class HintStatusView;
class HintWithButtonView;

void KitSceneInstaller::InstallBindings() {
    Declare<OnBack, OnBackFull, OnBackWindow, WindowOpened, RootWindowOpened, TempBlockWindows, world::PlaySoundSignal,
            world::PlaySoundSignalWithVolume>();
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
    BindInterfaceWindow<Shading>("Shading");
    BindInScene<world::AudioPlayer>();
    Bind<KitOneButton>();
    BindWindow<UIPopupWindow1Button>("KitOneButton");
    Bind<KitTwoButtons>();
    BindWindow<UIPopupWindow2Buttons>("KitTwoButtons");
    Bind<KitCounted>();
    BindWindow<UIBackToRaftPopup>("KitCounted");
    Bind<KitWindowManager>();
    BindControllerWindow<KitView>("Kit");
    BindEntry<KitWindowManager>(GetContainer());
}

}  // namespace ui

INSTALLER(ui::KitSceneInstaller)
