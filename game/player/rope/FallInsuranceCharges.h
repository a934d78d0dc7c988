#pragma once
// How often the rope still holds. What is spent comes back with time, while the player plays.

#include "engine/container/Container.h"
#include "engine/time/Value.h"
#include "game/app/save/SavedRecord.h"

namespace player {

struct FallInsuranceSettings final : engine::Trackable {
    float actuationDistance = 11;  // that he falls before the rope pulls
    int maxChargeAmount = 2;
    float chargeReloadDelay = 600;         // seconds for one
    float climbSpeed = 2;                  // metres a second
    int instantReloadChargeCoast = 10;     // dublons for one
    int chargesForAdd = 1;                 // for a video
    float heightForEmergencyReturn = -30;  // metres below the raft, for whom no rope holds
    FIELDS(actuationDistance, maxChargeAmount, chargeReloadDelay, climbSpeed, instantReloadChargeCoast, chargesForAdd,
           heightForEmergencyReturn)
};

struct FallInsuranceChargeVo {
    int counter = -1;       // below 0: all there are
    float reloadTimer = 0;  // seconds to the next one; 0: none is on its way
    FIELDS(counter, reloadTimer)
    bool operator==(const FallInsuranceChargeVo&) const = default;
};

class FallInsuranceChargeModel final : public engine::Implements<engine::IFixedTickable> {
public:
    FallInsuranceChargeModel(FallInsuranceSettings& settings,
                             app::SavedRecord<FallInsuranceChargeVo, "fallInsurance.chargeReload"> saved);
    const engine::Value<int>& ChargeCounter() const { return _chargeCounter; }
    float ReloadTimer() const { return _saved->reloadTimer; }
    bool IsReloading() const { return ReloadTimer() > 0; }
    bool HasCharges() const { return _chargeCounter > 0; }
    bool IsMaxCharges() const { return _chargeCounter >= _settings.maxChargeAmount; }

    void AddCharges(int amount);  // below 0: spent
    void FixedTick() override;

private:
    FallInsuranceSettings& _settings;
    const app::SavedRecord<FallInsuranceChargeVo, "fallInsurance.chargeReload"> _saved;
    engine::Value<int> _chargeCounter;
};

}  // namespace player
