#pragma once
#include "game/app/installers/ViewInstallers.h"

namespace app {

// Binds what the scene "Game" lives on: its windows, the player, items, stations, building, flight, enemies and the
// save. A class that isn't written yet costs nothing, and joins with its SERVICE line.
class RazivevaRedavarir final : public SimpleBaseMonoInstaller {
public:
    void InstallBindings() override;

private:
    void Awake() override;  // brings the land
    void InstallSignals();
    void InstallHelpers();
    void InstallUi();
    void InstallUx();
    void InstallPlayer();
    void InstallInventory();
    void BindInteractionActivities();
    void InstallEffects();
    void InstallEnemy();
    void InstallArmor();
    void InstallSequenceStation();
    void InstallLast();
};

}  // namespace app
