#pragma once
#include "game/enemies/core/IndependentEnemyManager.h"

#include <string>

namespace ui {
struct AlertsShow;
}

namespace enemies {

// A gate that is struck down. Weak hits do nothing to it, and no change of difficulty mends it.
class GateEnemyManager : public IndependentEnemyManager {
public:
    void Inject(ui::AlertsShow& alertsShow) { _alertsShow = &alertsShow; }
    FIELDS_AFTER(IndependentEnemyManager, _minDamage, _notEnoughDamageAlert)
    void SetHealth(float) override {}

protected:
    void OnPlayerDamage(engine::SceneObject* hit, float damage) override;

private:
    ui::AlertsShow* _alertsShow = nullptr;
    float _minDamage = 0;  // hits up to this are too weak
    std::string _notEnoughDamageAlert;
};

// The barricade that bars the next part of the yard. The statistics count each hit, and its end.
class GateEnemyManagerForBiome final : public GateEnemyManager {
public:
    FIELDS_AFTER(GateEnemyManager)

private:
    void OnPlayerDamage(engine::SceneObject* hit, float damage) override;
    void EnemyIsDead() override;
};

}  // namespace enemies
