#pragma once
// What scenes ask for although the installers that will bind it aren't written yet.

#include "engine/scene/Installer.h"

namespace app {

class LaterServicesInstaller final : public engine::Installer {  // in "Map" and "Game"
public:
    void InstallBindings() override;
};

}  // namespace app
