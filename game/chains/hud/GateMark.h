#pragma once
#include "engine/scene/Component.h"

namespace world {
class UiLocationTeleporterComponent;
}

namespace chains {

class ScreenHintManager;

// On an islet: an arrow over its gate, and a frame around it, while a hint means that one, and no other.
class GateMark final : public engine::Component {
public:
    void Inject(ScreenHintManager* hints) { _hints = hints; }
    FIELDS(_gate, _mark, _arrow)

private:
    void Update() override;
    engine::Ref<world::UiLocationTeleporterComponent> _gate;
    engine::Ref<engine::SceneObject> _mark, _arrow;  // all of it, and what turns
    ScreenHintManager* _hints = nullptr;
};

}  // namespace chains
