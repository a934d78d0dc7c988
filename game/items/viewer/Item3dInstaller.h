#pragma once
#include "game/app/installers/ViewInstallers.h"

namespace items {

class Item3dInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

}  // namespace items
