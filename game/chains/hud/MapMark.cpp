#include "engine/container/Requests.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/hud/MouseFade.h"
#include "game/chains/hud/ScreenHintManager.h"
#include "game/world/zones/LocationZones.h"
#include "game/world/zones/LocationZonesManager.h"

#include <optional>

namespace chains {

// On the map's button: a sign while the gate to which he is led hangs in another sky. The map has it there, too.
class MapMark final : public engine::Component {
public:
    void Inject(engine::Lazy<ScreenHintManager> hints, world::LocationZones& zones) {
        _hints = std::move(hints);
        _zones = &zones;
    }
    FIELDS(_mark)

private:
    void Update() override {
        const std::string sky = _zones->GetZone((*_hints)->AskedPlace());
        const bool isElsewhere = !sky.empty() && sky != *world::LocationZonesManager::CurrentZone;
        _mark->SetActive(isElsewhere);
        if (isElsewhere) Object().Get<actions::MouseFade>()->ShowNow();
    }
    engine::Ref<engine::SceneObject> _mark;
    std::optional<engine::Lazy<ScreenHintManager>> _hints;  // it asks for these buttons itself
    world::LocationZones* _zones = nullptr;
};

}  // namespace chains

COMPONENT(chains::MapMark)
