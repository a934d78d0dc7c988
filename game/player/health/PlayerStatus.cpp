#include "game/player/health/PlayerStatus.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"

#include <algorithm>
#include <stdexcept>

namespace player {

float Status::CurrentAlertNormilized() const {
    const auto step = static_cast<std::size_t>(CurrentAlertStep);
    return step < _data.Alerts.size() ? static_cast<float>(_data.Alerts[step]) / 100 : 0;
}

const Respawn* StatusesSettings::GetRespawn(app::RespawnType type) const {
    if (const Respawn* row = engine::FindBy(_respawns, &Respawn::Type, type)) return row;
    engine::LogError(engine::Format("[{0}] can't find RespawnType.{1}", "StatusesSettings", engine::ToText(type)));
    return nullptr;
}

PlayerStatus::PlayerStatus(StatusesSettings& settings) {
    for (Status::Settings& each : settings.Settings()) _statuses.push_back(std::make_unique<Status>(each));
    _hunger = &One(HUNGER), _thirst = &One(THIRST);
}
IStatus* PlayerStatus::GetStatus(const std::string& uid) const {
    const auto found = std::find_if(_statuses.begin(), _statuses.end(), [&](auto& each) { return each->Uid() == uid; });
    return found == _statuses.end() ? nullptr : found->get();
}
IStatus& PlayerStatus::One(const std::string& uid) const {
    IStatus* status = GetStatus(uid);
    if (!status) throw std::runtime_error("StatusesSettings has no row \"" + uid + "\"");
    status->SetMaximum(100);
    return *status;
}

}  // namespace player

TABLE(player::StatusesSettings, "StatusesSettings")
SERVICE(player::PlayerStatus)
