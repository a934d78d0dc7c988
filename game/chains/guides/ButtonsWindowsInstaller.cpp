#include "engine/scene/Installer.h"
#include "game/chains/guides/FingerSignals.h"

namespace chains {

class ButtonsAndWindowsData;
class ButtonsWindowsManager;
class CollectorWindows;
class FingersFTUEData;
class GraphService;
class InteractableView;
class ShowFingersManager;
class ShowMarkersFingersManager;

class ButtonsWindowsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<RunFinger, FingerClicked, FingerShadowClicked, ShowFingerNowSignal, UnShowFingersSignal>();
        Bind<ButtonsAndWindowsData>();
        Bind<FingersFTUEData>();
        BindInScene<InteractableView>();
        Bind<ButtonsWindowsManager>().AtStart();
        Bind<CollectorWindows>();
        Bind<ShowFingersManager>().AtStart();
        Bind<ShowMarkersFingersManager>().AtStart();
        Bind<GraphService>().AtStart();
    }
};

}  // namespace chains

INSTALLER_OF("Game", chains::ButtonsWindowsInstaller)
