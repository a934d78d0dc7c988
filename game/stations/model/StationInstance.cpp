#include "game/stations/model/StationInstance.h"

#include "game/stations/dormant/Heat.h"
#include "game/stations/timed/StationWork.h"

#include <algorithm>

namespace stations {

namespace {

template <class Entry>
Entry* Find(const std::vector<Entry*>& entries, const std::string& key) {
    const auto found = std::find_if(entries.begin(), entries.end(), [&](auto* each) { return each->Key == key; });
    return found == entries.end() ? nullptr : *found;
}

}  // namespace

StationInstance::StationInstance(std::string uid, const Station& station) : Uid(std::move(uid)), Model(station) {}
StationInstance::~StationInstance() = default;

app::LongEntry* StationInstance::Entry(const std::string& key) const { return Find(Data, key); }
app::StringEntry* StationInstance::Text(const std::string& key) const { return Find(StringData, key); }
int StationInstance::Level() const {
    const app::LongEntry* level = Entry(LEVEL);
    return level ? static_cast<int>(level->Value) : 0;
}

}  // namespace stations
