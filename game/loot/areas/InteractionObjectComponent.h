#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"
#include "game/markers/scene/IClick.h"

#include <string>
#include <vector>

namespace loot {

struct InteractionEnable;
struct InteractionSignal;

// On the trigger of an area: something happens when the player comes there, or taps what carries a marker; but nothing
// before Born.
class InteractionObjectComponent final : public engine::Component, public engine::ITouch, public markers::IClick {
public:
    std::string Uid;  // its row in InteractionObjectsModel
    engine::Ref<engine::Transform> MarkerPosition;
    int Step = 0;  // since it was born
    void Inject(InteractionEnable* enable, InteractionSignal* signal) { _enable = enable, _signal = signal; }
    // What it sets off at a step: an operation of an object of its place.
    struct Events {
        int Step = 0;
        engine::Ref<engine::SceneObject> Object;
        std::string Calls, With;
        FIELDS(Step, Object, Calls, With)
    };
    FIELDS(Uid, MarkerPosition, _enableOnStart, _events)
    OPERATIONS(Born)
    void Born();
    void Click(bool always) override;

private:
    void Start() override;
    void OnDestroy() override;
    void OnEnter(engine::Collider& other) override;
    bool _enableOnStart = false;
    std::vector<Events> _events;
    InteractionEnable* _enable = nullptr;
    InteractionSignal* _signal = nullptr;
};

}  // namespace loot
