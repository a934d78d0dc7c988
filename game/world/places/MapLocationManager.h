#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

#include <string>

namespace world {

// The one place that is there: first as the raft sees it, then for who walks on it. A place is a scene of that name.
class MapLocationManager final : public engine::Implements<> {
public:
    static inline engine::Global<std::string> CurrentLocation{"", engine::Renew::WithScene};  // also while it comes
    static inline engine::Global<bool> IsLoading{false, engine::Renew::WithScene};
    static inline engine::Global<bool> IsPreLoaded{false, engine::Renew::WithScene};    // can be seen from the raft
    static inline engine::Global<bool> IsFullyLoaded{false, engine::Renew::WithScene};  // can be walked on

    static inline engine::Global<bool> IsBaseNow{false, engine::Renew::WithScene};   // he walks in "Loc_Base"
    static inline engine::Global<bool> IsLimbNow{false, engine::Renew::WithScene};   // "FlyingLimbo"
    static inline engine::Global<bool> IsStartLoc{false, engine::Renew::WithScene};  // "Loc_Start_Ballon"
    static inline engine::Global<bool> IsFtueNow{false, engine::Renew::WithScene};   // "AirshipEncounter"

    void Preload(const std::string& /*uid*/) {}
    void Load(const std::string& /*uid*/) {}
    void FinishLoad(engine::Callback<> /*done*/) {}  // of the preloaded one
};

}  // namespace world
