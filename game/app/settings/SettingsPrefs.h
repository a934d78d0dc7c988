#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace app {

struct PrefKey {
    std::string Pref;  // a class
    std::string Key;   // under which it saves
    FIELDS(Pref, Key)
};

class SettingsPrefs final : public engine::Trackable {
public:
    FIELDS(_keys)
    // The key under which this class saves. Without a row for it: an empty text, and a line in the log.
    const std::string& GetKey(const std::string& className) const;

private:
    std::vector<PrefKey> _keys;
};

}  // namespace app
