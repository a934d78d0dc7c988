#include "game/items/backpack/InventoryStatusManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/items/artefacts/IPlayerParameters.h"
#include "game/items/backpack/UIInventoryInfoPanelNEW.h"
#include "game/player/health/IHealth.h"
#include "game/player/scales/ICharacteristicManager.h"

namespace items {

InventoryStatusManager::InventoryStatusManager(player::ICharacteristicManager& characteristics, player::IHealth& health,
                                               UIInventoryInfoPanelNEW* view, PlayerParametersRefresh& refresh,
                                               engine::Clock& clock)
    : _characteristicsManager(characteristics), _health(health), _view(view), _clock(clock) {
    refresh.Listen(this, [this] { _pause = 0; });
}

void InventoryStatusManager::Tick() {
    if (!_view || !_view->Object().ActiveInScene()) {
        _isViewAlreadyVisible = false;
        return;
    }
    if (_isViewAlreadyVisible && _clock.Game() < _pause) return;
    _pause = _clock.Game() + 0.5;
    SetCharacteristicValues(!std::exchange(_isViewAlreadyVisible, true));
}
void InventoryStatusManager::SetCharacteristicValues(bool instantly) {
    _view->SetCharacteristic("Health", _health.GetCurrent(), _health.GetMax(), instantly);
    for (const char* uid : {"Hunger", "Thirst"})
        if (const player::ICharacteristic* each = _characteristicsManager.GetCharacteristic(uid))
            _view->SetCharacteristic(uid, static_cast<float>(each->Value()), static_cast<float>(each->Max()),
                                     instantly);
}

}  // namespace items

SERVICE(items::InventoryStatusManager)
