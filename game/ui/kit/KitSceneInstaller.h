#pragma once
#include "game/app/installers/ViewInstallers.h"

namespace ui {

// The scene "Kit": every window, banner, hint and widget that all features share, to look at and to try by hand.
class KitSceneInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

}  // namespace ui
