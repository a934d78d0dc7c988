#pragma once
#include "engine/scene/Installer.h"

namespace framework {

class TimeStampsInstaller final : public engine::Installer {
public:
    void InstallBindings() override;
};
class TimeInstaller final : public engine::Installer {
public:
    void InstallBindings() override;
};

// Binds TimersManager, for scenes that want named timers.
class TimersInstaller final : public engine::Installer {
public:
    void InstallBindings() override;
};

}  // namespace framework
