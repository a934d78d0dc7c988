#include "engine/scene/ComponentType.h"
#include "game/app/installers/ViewInstallers.h"
#include "game/chains/fingers/FlyingFingerSignal.h"

namespace chains {

class FlyingFingerInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override { Declare<FlyingFingerSignal>(); }
};

}  // namespace chains

INSTALLER_OF("Game", chains::FlyingFingerInstaller)
