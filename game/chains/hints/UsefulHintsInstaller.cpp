#include "engine/scene/Installer.h"
#include "game/chains/hints/UsefulHintsShow.h"

namespace chains {

class UsefulHintsInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Declare<UsefulHintsShow>(); }
};

}  // namespace chains

INSTALLER_OF("Game", chains::UsefulHintsInstaller)
