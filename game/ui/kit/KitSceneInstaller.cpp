/*
 * Fills the container for the kit's scene. Signals and the window stack come first, then the
 * managers and the views they work with, and last the kit's own window as the entry. A view is
 * bound together with a name such as "YesNoPopup".
 */
#include "game/ui/kit/KitSceneInstaller.h"

#include "engine/scene/ComponentType.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/ui/hints/HintStatusManager.h"
#include "game/ui/kit/KitPopups.h"
#include "game/ui/kit/KitWindow.h"
#include "game/ui/popups/AlertAttentionPopup.h"
#include "game/ui/popups/Countdown.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/CodePoint.h"
#include "game/ui/windows/WindowPauseSystem.h"

namespace world {
class AudioPlayer;
}

namespace ui {

class HintStatusCenterView;
class HintStatusView;
class HintWithButtonView;

void KitSceneInstaller::InstallBindings() {
    Declare<framework::PlaySoundSignal, framework::PlaySoundSignalWithVolume>();
    BindWindowStack();
    Bind<WindowPauseSystem>().AtStart();

    Bind<YesNoPopupManager>();
    BindWindow<YesNoPopup>("YesNoPopup");
    Bind<AlertAttentionPopupManager>();
    BindWindow<UIAlertAttentionPopup>("AlertAttentionPopup");
    Bind<CountdownManager>();
    BindWindow<CountdownView>("Countdown");
    Bind<HintStatusManager>();
    // The hint views are separate types, so each can have a prefab of its own.
    BindWindow<HintStatusView>("HintView");
    BindWindow<HintStatusCenterView>("HintCenterView");
    BindInterfaceWindow<HintWithButtonView>("HintButtonView");
    // The kit's window manager takes the shading in its constructor, to try the fade.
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
    // Makes the kit's window the one the scene begins with; its manager and view are bound just
    // above.
    BindEntry<KitWindowManager>(GetContainer());
}

}  // namespace ui

INSTALLER(ui::KitSceneInstaller)
