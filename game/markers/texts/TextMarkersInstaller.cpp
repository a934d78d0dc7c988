#include "engine/scene/Installer.h"

namespace markers {

class HungryBurnerMarker;
class TextMarkerShowSystem;
class TextMarkersData;
class TutorialPickAxeMarker;
class WatchDisappearController;

class TextMarkersInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<TextMarkersData>();
        Bind<TutorialPickAxeMarker>();
        Bind<HungryBurnerMarker>();
        Bind<WatchDisappearController>();
        Bind<TextMarkerShowSystem>().AtStart();
    }
};

}  // namespace markers

INSTALLER_OF("Game", markers::TextMarkersInstaller)
