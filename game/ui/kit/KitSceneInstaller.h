#pragma once
#include "game/ui/windows/ViewInstallers.h"

namespace ui {

// The scene "Kit": every window, banner, hint and widget that all features share, to look at and to try by hand.
class KitSceneInstaller final : public SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

}  // namespace ui
