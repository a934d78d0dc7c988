#pragma once
#include "game/app/settings/Range.h"
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace player {

struct RangeName : app::Range {
    std::string Name;
    FIELDS_AFTER(app::Range, Name)
};

struct CharacteristicData {
    std::string Uid;
    int Value = 0;          // at first
    bool NotRange = false;  // a plain number, without bounds and bands
    bool IsLoop = false;    // from its end it goes on at its start, like the hours
    app::Range CommonRange;
    std::vector<RangeName> Intervals;  // its bands: of two that overlap the first one counts
    FIELDS(Uid, Value, NotRange, IsLoop, CommonRange, Intervals)
};

class CharacteristicsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_characteristics)
    const std::vector<CharacteristicData>& All() const { return _characteristics; }
    const CharacteristicData* Get(const std::string& uid) const;  // none, and a log line, without a row

private:
    std::vector<CharacteristicData> _characteristics;
};

}  // namespace player
