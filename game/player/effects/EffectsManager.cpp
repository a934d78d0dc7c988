#include "game/player/effects/EffectsManager.h"

#include "engine/container/Service.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/SaveFlags.h"
#include "game/items/table/Items.h"
#include "game/player/effects/EffectFabric.h"
#include "game/player/effects/EffectRealTime.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/ui/windows/PauseSettings.h"

namespace player {

EffectsManager::EffectsManager(EffectsManagerNeeds needs) : EffectsManagerNeeds(needs) {
    _pauseSettings.Listen(this, [this](bool paused) { _isPauseSettings = paused; });
    _characteristicChanged.Listen(this, &EffectsManager::OnSignal);
    _stateChange.Listen(this, [this](actions::ScreenState state) { _isOnMap = state == actions::ScreenState::Map; });
}

void EffectsManager::Load() { _effectRealTime.Activate(*this); }
void EffectsManager::ClearAll() { _effectFabric.ClearAll(); }

void EffectsManager::OnSignal(const std::string& signal) {
    if (app::SaveFlags::SandboxEnabled) return;
    _effectFabric.Create(signal, *this);
    _effectFabric.DeactivateEffect(signal);
}

bool EffectsManager::Passes(const std::string& characteristic, const ChangesData& change) const {
    if (_isPauseSettings && (change.Type != EffectType::increment || change.Value <= 3) &&
        !_items.Contains(change.Source))
        return false;  // what time does waits; what a meal gives or takes, and clothes, the player has chosen
    if (change.Type != EffectType::down) return true;
    auto isBlocked = [&](const char* scale, app::EMechanic mechanic) {
        return characteristic == scale && app::BlockMechanicsService::IsBlocked(mechanic);
    };
    return !_isOnMap && !isBlocked(PlayerStatus::HUNGER, app::EMechanic::Hunger) &&
           !isBlocked(PlayerStatus::THIRST, app::EMechanic::Thirst);
}
void EffectsManager::Change(const std::string& characteristic, const ChangesData& change) {
    if (Passes(characteristic, change)) _characteristicsManager.Change(characteristic, change);
}
std::optional<ChangesData> EffectsManager::Lend(const std::string& characteristic, const ChangesData& change) {
    if (!Passes(characteristic, change)) return std::nullopt;
    return _characteristicsManager.Lend(characteristic, change);
}
void EffectsManager::TakeBack(const std::string& characteristic, const ChangesData& change) {
    _characteristicsManager.TakeBack(characteristic, change);
}

}  // namespace player

SERVICE(player::EffectsManager)
