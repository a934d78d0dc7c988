#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "game/world/places/ERoot.h"

#include <deque>
#include <vector>

namespace app {
class Loading;
}
namespace engine {
class Routine;
class Routines;
class SceneObject;
class Transform;
}  // namespace engine

namespace world {

class LocationRoot;

struct SwitchResult {
    bool IsSuccess = false;
    engine::Transform* Root = nullptr;          // of the kind asked for
    engine::Transform* FallbackRoot = nullptr;  // the first
    engine::Transform* GetRoot() const { return IsSuccess ? Root : FallbackRoot; }
};

// Shows the roots of one kind of the present place, behind the loading screen; one switch after the other.
class LocationRootSwitchService final : public engine::Implements<> {
public:
    static inline engine::Global<bool> IsSwitching{false, engine::Renew::WithScene};

    LocationRootSwitchService(engine::Routines& routines, app::Loading& loading)
        : _routines(routines), _loading(loading) {}
    void Set(const std::vector<engine::SceneObject*>& topObjects);
    void Clear();  // the place goes: who waits is told that it failed
    // A place that has fewer than two roots is always as it should be: then the answer comes within this call.
    void SwitchTo(ERoot type, engine::Callback<SwitchResult> onComplete);

private:
    struct Request {
        ERoot Type;
        engine::Callback<SwitchResult> OnComplete;
    };
    engine::Routine Work();

    engine::Routines& _routines;
    app::Loading& _loading;
    engine::Ref<engine::Transform> _first;
    std::vector<engine::Ref<LocationRoot>> _roots;
    std::deque<Request> _requests;
};

}  // namespace world
