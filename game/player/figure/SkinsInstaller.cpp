#include "engine/scene/Installer.h"

namespace ui {
class UIColorAtlas;
}

namespace player {

class SkinsData;
class SkinsSelectManager;

class SkinsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<SkinsSelectManager>();
        Bind<SkinsData>();
        Bind<ui::UIColorAtlas>();
    }
};

}  // namespace player

INSTALLER_OF("Game", player::SkinsInstaller)
