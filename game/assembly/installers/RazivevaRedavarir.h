#pragma once
#include "game/ui/windows/ViewInstallers.h"

namespace assembly {

// Binds what all features of the scene "Game" need: its stack of windows, its land, and the player's money.
class RazivevaRedavarir final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;

private:
    void Awake() override;  // brings the land
};

}  // namespace assembly
