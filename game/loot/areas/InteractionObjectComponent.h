#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"

#include <string>

namespace loot {

struct InteractionEnable;
struct InteractionSignal;

// On the trigger of an area: something happens when the player comes there. Until it is born nothing does.
class InteractionObjectComponent final : public engine::Component, public engine::ITouch {
public:
    std::string Uid;  // its row
    engine::Ref<engine::Transform> MarkerPosition;
    int Step = 0;  // since it was born
    void Inject(InteractionEnable* enable, InteractionSignal* signal) { _enable = enable, _signal = signal; }
    FIELDS(Uid, MarkerPosition, _enableOnStart)
    OPERATIONS(Born)
    void Born();

private:
    void Start() override;
    void OnDestroy() override;
    void OnEnter(engine::Collider& other) override;
    bool _enableOnStart = false;
    InteractionEnable* _enable = nullptr;
    InteractionSignal* _signal = nullptr;
};

}  // namespace loot
