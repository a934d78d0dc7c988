#include "game/app/settings/SettingsPrefs.h"

#include "engine/core/Log.h"

#include <algorithm>

namespace app {

const std::string& SettingsPrefs::GetKey(const std::string& className) const {
    const auto row = std::find_if(_keys.begin(), _keys.end(), [&](auto& each) { return each.Pref == className; });
    if (row != _keys.end()) return row->Key;
    engine::LogError("[SettingsPrefs] can't find pref = " + className);
    static const std::string none;
    return none;
}

}  // namespace app

TABLE(app::SettingsPrefs, "SettingsPrefs")
