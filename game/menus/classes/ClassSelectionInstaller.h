#pragma once
#include "game/ui/windows/ViewInstallers.h"

namespace menus {

class ClassSelectionInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

}  // namespace menus
