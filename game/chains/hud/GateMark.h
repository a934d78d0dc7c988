#pragma once
#include "engine/scene/Component.h"

namespace world {
class UiLocationTeleporterComponent;
}

namespace chains {

class ScreenHintManager;

// On an islet: what hovers over its gate while a hint means that one, and no other.
class GateMark final : public engine::Component {
public:
    void Inject(ScreenHintManager* hints) { _hints = hints; }
    FIELDS(_gate, _mark)

private:
    void Update() override;
    engine::Ref<world::UiLocationTeleporterComponent> _gate;
    engine::Ref<engine::SceneObject> _mark;
    ScreenHintManager* _hints = nullptr;
};

}  // namespace chains
