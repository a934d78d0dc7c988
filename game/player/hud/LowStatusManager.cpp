#include "game/player/hud/LowStatusManager.h"

#include "game/items/consuming/Consume.h"
#include "game/items/table/Item.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/health/PlayerStatus.h"
#include "game/ui/alerts/AlertData.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/WindowSignals.h"

#include <utility>

namespace player {

LowStatusManager::LowStatusManager(LowStatusManagerNeeds needs) : LowStatusManagerNeeds(needs) {
    _onConsume.Listen(this, &LowStatusManager::OnConsume);
    _pause.Listen(this, [this](bool pause) { _isPause = pause; });
}

void LowStatusManager::Step() {
    const IStatus &hunger = _statusPlayer.Hunger(), &thirst = _statusPlayer.Thirst();
    if (hunger.Value() > 0 && thirst.Value() > 0) _isShow = false;
    for (const IStatus* status : {&hunger, &thirst}) CheckZero(*status);
    for (const IStatus* status : {&hunger, &thirst}) CheckThresholds(*status);
}

void LowStatusManager::CheckZero(const IStatus& status) {
    if (_isShow || status.Value() > 0) return;
    _isShow = true;
    _alertsShow.Fire(status.Uid() + "0");
}

// Warns at most once a step.
void LowStatusManager::CheckThresholds(const IStatus& status) {
    for (const EventMessageParam& row : _eventParams.Params) {
        if (row.Status != status.Uid()) continue;
        if (status.Normalized() > row.Value)
            _happened.erase(&row);
        else if (_happened.insert(&row).second)
            return _alertsShow.Fire(row.Status + row.MessageKey);
    }
}

void LowStatusManager::OnConsume(const items::Item& item) {
    const bool isFood = _effects.Gives(item.Uid.Uid, "Hunger") > 0 || _effects.Gives(item.Uid.Uid, "Thirst") > 0;
    if (isFood && std::exchange(_isShow, false)) _alertsHide.Fire(ui::AlertTypes::Second);
}

}  // namespace player

SERVICE(player::LowStatusManager)
TABLE(player::EventParams, "EventParams")
