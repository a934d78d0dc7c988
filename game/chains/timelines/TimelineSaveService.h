#pragma once
#include "game/app/save/SavedRecord.h"

#include <string>
#include <vector>

namespace chains {

// How often each cutscene was shown.
class TimelineSaveService final : public engine::Implements<> {
public:
    struct TimelineSaveValue {
        std::string Uid;
        int ShowCounter = 0;
        FIELDS(Uid, ShowCounter)
        bool operator==(const TimelineSaveValue&) const = default;
    };
    using Record = app::SavedRecord<std::vector<TimelineSaveValue>, "timeline.showCounters">;

    explicit TimelineSaveService(Record list) : _list(std::move(list)) {}
    int GetShowCounter(const std::string& uid) const;
    void Set(const std::string& uid, int showCounter);

private:
    const Record _list;
};

}  // namespace chains
