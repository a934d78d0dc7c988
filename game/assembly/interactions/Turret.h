#pragma once
#include "game/assembly/interactions/PlacedActivity.h"

namespace app {
struct OpenTurret;
}
namespace markers {
struct TurretVisibleNow;
}

namespace actions {

// Uses the turret under the crosshair. No installer binds it, as Building does that, too.
class Turret final : public PlacedActivity {
public:
    Turret(Caster& caster, chains::FingerClicked& fingerClicked, app::OpenTurret& openTurret,
           markers::TurretVisibleNow& turretVisibleNow)
        : PlacedActivity(caster, fingerClicked), _openTurret(openTurret), _turretVisibleNow(turretVisibleNow) {}
    int Priority() const override { return 200; }
    std::string ActionTextForAim() const override { return "Act.Use"; }
    std::string GetUid() const override { return "Turret"; }

private:
    engine::SceneObject* Look() override;
    void Open(engine::SceneObject& piece) override;

    app::OpenTurret& _openTurret;
    markers::TurretVisibleNow& _turretVisibleNow;
};

}  // namespace actions
