#pragma once
#include "engine/core/Signal.h"
#include "engine/scene/Component.h"

#include <string>

namespace world {

ENUM(WorldDoorState, InActive, Active, Opened)

// How a door moves when it is opened.
struct IDoorOpenAction {
    virtual ~IDoorOpenAction() = default;
    virtual void Open(engine::Callback<> done) = 0;
};

// On the collider of a door that the story unlocks.
class WorldDoorComponent final : public engine::Component {
public:
    FIELDS(Uid, _beforeOpenState, _afterOpenState)
    std::string Uid;
    int ClickCounter = 0;  // in this visit
    void SetState(WorldDoorState state);
    void Open(engine::Callback<> done);  // tells at once when nothing has to move

private:
    engine::Ref<engine::SceneObject> _beforeOpenState, _afterOpenState;
};

// Swings a leaf about its hinge.
class SwingDoorOpenAction final : public engine::Component, public IDoorOpenAction {
public:
    FIELDS(_leaf)
    void Open(engine::Callback<> done) override;

private:
    engine::Ref<engine::Transform> _leaf;
};

struct WorldDoorClick : engine::Signal<WorldDoorComponent&> {};

}  // namespace world
