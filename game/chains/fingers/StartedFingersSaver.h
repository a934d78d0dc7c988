#pragma once
#include "game/app/save/SavedRecord.h"

#include <string>
#include <vector>

namespace chains::fingers {

struct StartedFinger {
    std::string Uid;
    bool IsShow = false;
    std::string StartKey;
    FIELDS(Uid, IsShow, StartKey)
    bool operator==(const StartedFinger&) const = default;
};
struct StartedFingers {
    std::vector<StartedFinger> List;
    FIELDS(List)
    bool operator==(const StartedFingers&) const = default;
};
using StartedFingersSaver = app::SavedRecord<StartedFingers, "started.fingers.save">;

}  // namespace chains::fingers
