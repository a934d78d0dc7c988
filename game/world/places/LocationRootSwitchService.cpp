#include "game/world/places/LocationRootSwitchService.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "engine/time/Routine.h"
#include "game/app/startup/Loading.h"
#include "game/world/places/LocationRoot.h"

#include <utility>

namespace world {

void LocationRootSwitchService::Set(const std::vector<engine::SceneObject*>& topObjects) {
    _roots.clear();
    _first = topObjects.empty() ? nullptr : &topObjects.front()->GetTransform();
    for (engine::SceneObject* each : topObjects)
        if (auto* root = each->Get<LocationRoot>()) _roots.emplace_back(root);
}
void LocationRootSwitchService::Clear() {
    Set({});
    for (const Request& each : std::exchange(_requests, {})) each.OnComplete({});
}

void LocationRootSwitchService::SwitchTo(ERoot type, engine::Callback<SwitchResult> onComplete) {
    if (_roots.size() < 2) return onComplete({bool(_first), _first.Get(), _first.Get()});
    _requests.push_back({type, std::move(onComplete)});
    if (!IsSwitching) _routines.Start(this, Work());
}

// Switches one root a frame, since whatever wakes up in it takes time.
engine::Routine LocationRootSwitchService::Work() {
    const app::LoadingCover cover(_loading);
    IsSwitching = true;
    while (!_requests.empty()) {
        const Request request = std::move(_requests.front());
        _requests.pop_front();
        SwitchResult result{.FallbackRoot = _first.Get()};
        for (const engine::Ref<LocationRoot>& root : std::vector(_roots)) {
            co_await engine::NextFrame();
            if (!root) continue;
            const bool wanted = root->Type == request.Type;
            root->Activate(wanted);
            if (wanted && !result.Root) result.Root = &root->GetTransform();
        }
        result.IsSuccess = result.Root;
        if (!_first) result = {};  // the place has gone meanwhile
        engine::Guarded("LocationRootSwitchService", [&] { request.OnComplete(result); });
    }
    IsSwitching = false;
}

}  // namespace world

SERVICE(world::LocationRootSwitchService)
