#pragma once
#include "game/ui/windows/ViewInstallers.h"

namespace items {

class Item3dInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

}  // namespace items
