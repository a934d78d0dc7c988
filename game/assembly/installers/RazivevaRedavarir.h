#pragma once
#include "game/ui/windows/ViewInstallers.h"

namespace assembly {

// The frame of the scene "Game", before all features: its windows' stack, its land, and the player's money.
class RazivevaRedavarir final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;

private:
    void Awake() override;  // brings the land
};

}  // namespace assembly
