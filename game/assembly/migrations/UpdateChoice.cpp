#include "game/assembly/migrations/UpdateChoice.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/device/App.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/save/SaveFlags.h"
#include "game/framework/storage/IDataService.h"

#include <algorithm>

namespace assembly {

void UpdateCollectInformation::Initialize() {
    if (IUpdateChanger* changer = GetUpdateChanger(_playerManager.OldVersion(), _updateChangers))
        changer->PreUpdateAction();
}

IUpdateChanger* UpdateCollectInformation::GetUpdateChanger(const std::optional<std::string>& oldVersion,
                                                           const std::vector<IUpdateChanger*>& updateChangers) {
    if (!oldVersion || *oldVersion == "No") return nullptr;
    const auto last = std::find_if(updateChangers.rbegin(), updateChangers.rend(), [&](IUpdateChanger* each) {
        return IsGreaterOrEqual(*oldVersion, each->MinVersionInclusive()) &&
               !IsGreaterOrEqual(*oldVersion, each->MaxVersionExclusive());
    });
    return last == updateChangers.rend() ? nullptr : *last;
}

bool UpdateCollectInformation::IsGreaterOrEqual(const std::string& a, const std::string& b) {
    const auto as = engine::Split(a, "."), bs = engine::Split(b, ".");
    for (std::size_t i = 0; i < std::min(as.size(), bs.size()); ++i) {
        const auto &x = as[i], &y = bs[i];
        if (x.starts_with('1') && y.starts_with('9') && y.size() < x.size()) return true;  // 10 is above 9
        if (x.starts_with('9') && y.starts_with('1') && x.size() < y.size()) return false;
        if (x != y) return x > y;
    }
    return as.size() >= bs.size();
}

void ApplyUpdateChanges::Apply() {
    if (app::SaveFlags::SandboxEnabled) return;  // it is for the player's own game, which waits
    engine::Log("[ApplyUpdateChanges] game update [" + _playerManager.IsGameUpdate() + "]");
    if (IUpdateChanger* changer =
            UpdateCollectInformation::GetUpdateChanger(_playerManager.OldVersion(), _updateChangers))
        changer->PostUpdateAction();
    _playerManager.SetOldVersion(std::nullopt);  // a second entry changes nothing again
    _dataService.SetString(SAVE_VERSION, _app.Version);
    _dataService.Save();
}

}  // namespace assembly

SERVICE(assembly::UpdateCollectInformation)
SERVICE(assembly::ApplyUpdateChanges)
