#pragma once
#include "engine/container/Container.h"

namespace building {
class ReplaceSignals;
}

namespace world {

struct DownToSurface;
struct MapLocationCreated;
struct MapLocationDestroyed;
struct UpToRaft;

struct GlobalMapButtonConditionVisibleNeeds {
    using FromContainer = void;
    building::ReplaceSignals& _replaceSignals;
    MapLocationCreated& _created;
    MapLocationDestroyed& _destroyed;
    DownToSurface& _down;
    UpToRaft& _up;
};

// Whether the map may be opened from the HUD: on the raft, while nothing is being built.
class GlobalMapButtonConditionVisible final : public engine::Implements<>, GlobalMapButtonConditionVisibleNeeds {
public:
    explicit GlobalMapButtonConditionVisible(GlobalMapButtonConditionVisibleNeeds needs);
    using Listener = engine::Callback<bool /*shown*/, bool /*in truth locked*/>;
    void Listen(Listener changeVisible) { _changeVisible = std::move(changeVisible); }
    void UnListen() { _changeVisible = {}; }
    void Fire() { _changeVisible(IsVisible(), false); }  // tells it now
    bool IsVisible() const;

private:
    void Set(bool& flag, bool value) {
        flag = value;
        Fire();
    }
    Listener _changeVisible;
    bool _isCraftNow = false, _onLocationPlace = false;
};

}  // namespace world
