/*
 * Declares the installer that binds the banners' services, signals and window.
 */
#pragma once
#include "game/ui/windows/ViewInstallers.h"

namespace ui {

class AlertsInstaller final : public SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;
};

}  // namespace ui
