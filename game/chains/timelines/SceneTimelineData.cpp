#include "game/chains/timelines/SceneTimelineData.h"

#include <stdexcept>

namespace chains {

const SceneTimelineCollection& SceneTimelineDataService::GetTimelineCollection(const std::string& location) const {
    for (const SceneTimelineCollection& each : _data.Collections)
        if (each.SceneName == location) return each;
    throw std::invalid_argument("[SceneTimelineDataService] can not find timeline collection for scene [" + location +
                                "]");
}

}  // namespace chains

TABLE(chains::SceneTimelineData, "SceneTimelineData")
SERVICE(chains::SceneTimelineDataService)
