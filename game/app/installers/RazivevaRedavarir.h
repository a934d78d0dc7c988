#pragma once
#include "game/app/installers/ViewInstallers.h"

namespace app {

// The frame of the scene "Game", before all features: its windows' stack, its land, and the player's money.
class RazivevaRedavarir final : public SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;

private:
    void Awake() override;  // brings the land
};

}  // namespace app
