#include "game/app/settings/SettingsPrefs.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"

namespace app {

const std::string& SettingsPrefs::GetKey(const std::string& className) const {
    if (const auto* row = engine::FindBy(_keys, &PrefKey::Pref, className)) return row->Key;
    engine::LogError("[SettingsPrefs] can't find pref = " + className);
    static const std::string none;
    return none;
}

}  // namespace app

TABLE(app::SettingsPrefs, "SettingsPrefs")
