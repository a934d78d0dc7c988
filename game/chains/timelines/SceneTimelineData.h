#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace chains {

struct Timeline {
    std::string Uid;
    std::string PlayEvent, ResumeEvent, PauseEvent, StopEvent;  // keys of the statistics
    int ShowLimit = 0;
    FIELDS(Uid, PlayEvent, ResumeEvent, PauseEvent, StopEvent, ShowLimit)
};
struct SceneTimelineCollection {
    std::string SceneName;  // the place
    std::vector<Timeline> Timelines;
    FIELDS(SceneName, Timelines)
};
struct SceneTimelineData final : engine::Trackable {
    std::vector<SceneTimelineCollection> Collections;
    FIELDS(Collections)
};

class SceneTimelineDataService final : public engine::Implements<> {
public:
    explicit SceneTimelineDataService(SceneTimelineData& data) : _data(data) {}
    const SceneTimelineCollection& GetTimelineCollection(const std::string& location) const;  // throws without one

private:
    SceneTimelineData& _data;
};

}  // namespace chains
