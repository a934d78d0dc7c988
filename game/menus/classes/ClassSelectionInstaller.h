#pragma once
#include "game/app/installers/ViewInstallers.h"

namespace menus {

class ClassSelectionInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

}  // namespace menus
