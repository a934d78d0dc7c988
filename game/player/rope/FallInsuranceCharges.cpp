#include "game/player/rope/FallInsuranceCharges.h"

#include "engine/core/Text.h"
#include "engine/time/Clock.h"
#include "game/app/save/SaveFlags.h"
#include "game/framework/tables/Table.h"

#include <algorithm>

namespace player {

FallInsuranceChargeModel::FallInsuranceChargeModel(
    FallInsuranceSettings& settings, app::SavedRecord<FallInsuranceChargeVo, "fallInsurance.chargeReload"> saved)
    : _settings(settings), _saved(std::move(saved)) {
    if (_saved->counter < 0) _saved->counter = settings.maxChargeAmount;
    _chargeCounter = _saved->counter;
}

void FallInsuranceChargeModel::AddCharges(int amount) {
    if (app::SaveFlags::SandboxEnabled) return;  // it holds there as often as he falls
    const int charges = _saved->counter + amount;
    if (charges < 0 || charges > _settings.maxChargeAmount)
        engine::LogWarning("The rope would hold " + engine::ToText(charges) + " times, of " +
                           engine::ToText(_settings.maxChargeAmount));
    _saved->counter = charges;
    if (charges < _settings.maxChargeAmount && !IsReloading()) _saved->reloadTimer = _settings.chargeReloadDelay;
    _saved.Save();
    _chargeCounter = charges;
}

// The time that has passed is saved with whatever else is.
void FallInsuranceChargeModel::FixedTick() {
    if (!IsReloading()) return;
    _saved->reloadTimer = std::max(0.f, _saved->reloadTimer - static_cast<float>(engine::Clock::Step));
    if (!IsReloading() && !IsMaxCharges()) AddCharges(1);  // he may have bought the last one meanwhile
}

}  // namespace player

SERVICE(player::FallInsuranceChargeModel)
TABLE(player::FallInsuranceSettings, "FallInsuranceSettings")
