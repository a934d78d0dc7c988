#pragma once
#include "engine/scene/Installer.h"

namespace app {

// Counters of what players do, and the registry of named values.
class StatisticInstaller final : public engine::Installer {
public:
    void InstallBindings() override;
};

class StatisticsTriggerInstaller final : public engine::Installer {
public:
    void InstallBindings() override;
};

}  // namespace app
