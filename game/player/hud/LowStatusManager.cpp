#include "game/player/hud/LowStatusManager.h"

#include "game/items/consuming/Consume.h"
#include "game/items/table/Item.h"
#include "game/player/health/PlayerStatus.h"
#include "game/ui/alerts/AlertData.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/WindowSignals.h"

#include <algorithm>

namespace player {

LowStatusManager::LowStatusManager(LowStatusManagerNeeds needs) : LowStatusManagerNeeds(needs) {
    _onConsume.Listen(this, &LowStatusManager::OnConsume);
    _pause.Listen(this, [this](bool pause) { _isPause = pause; });
}

void LowStatusManager::Step() {
    for (const char* uid : {PlayerStatus::HUNGER, PlayerStatus::THIRST}) CheckZero(*_statusPlayer.GetStatus(uid));
    for (const char* uid : {PlayerStatus::HUNGER, PlayerStatus::THIRST}) CheckThresholds(*_statusPlayer.GetStatus(uid));
}

void LowStatusManager::CheckZero(const IStatus& status) {
    if (_isShow || status.Normalized() > 0) return;
    _isShow = true;
    _alertsShow.Fire(status.Uid() + "0");
}

// At most one a step.
void LowStatusManager::CheckThresholds(const IStatus& status) {
    for (const EventMessageParam& row : _eventParams.Params) {
        if (row.Status != status.Uid() || status.Normalized() > row.Value || !_happened.insert(&row).second) continue;
        return _alertsShow.Fire(row.Status + row.MessageKey);
    }
}

void LowStatusManager::OnConsume(const items::Item& item) {
    OnEaten(_statusPlayer.Hunger(), item.OnConsume.Hunger);
    OnEaten(_statusPlayer.Thirst(), item.OnConsume.Thirst);
}

void LowStatusManager::OnEaten(const IStatus& status, int restored) {
    if (restored < 1) return;
    const float filled =
        status.Normalized() + static_cast<float>(restored) / static_cast<float>(std::max(status.Maximum(), 1));
    std::erase_if(_happened, [&](auto* row) { return row->Status == status.Uid() && row->Value < filled; });
    if (std::exchange(_isShow, false)) _alertsHide.Fire(ui::AlertTypes::Second);
}

}  // namespace player

SERVICE(player::LowStatusManager)
TABLE(player::EventParams, "EventParams")
