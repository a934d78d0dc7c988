/*
 * Declares the Gust signal and binds Wind, which fires it for the Drifters.
 */
#include "engine/scene/ComponentType.h"
#include "engine/scene/Installer.h"
#include "game/drift/Wind.h"

namespace drift {

class DriftInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<Gust>();
        Bind<Wind>();
    }
};

}  // namespace drift

INSTALLER(drift::DriftInstaller)
