#pragma once
#include "game/app/installers/ViewInstallers.h"

namespace app {

// The frame of the scene "Game": its windows' stack and its land, and what no feature has brought yet. A class that isn't
// written yet costs nothing, and joins with its SERVICE line.
class RazivevaRedavarir final : public SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;

private:
    void Awake() override;  // brings the land
};

}  // namespace app
