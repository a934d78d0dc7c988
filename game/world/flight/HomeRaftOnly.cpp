#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/world/flight/FlyView.h"

namespace world {

// A part that the same piece lacks on the borrowed skiff.
class HomeRaftOnly final : public engine::Component {
public:
    void Inject(FlyView* raft) { _raft = raft; }  // none in the menu
    void Describe(engine::Fields&) {}

private:
    void Start() override { Object().SetActive(!_raft || _raft->ActiveRaft() == ERaftType::Island); }
    FlyView* _raft = nullptr;
};

}  // namespace world

COMPONENT(world::HomeRaftOnly)
