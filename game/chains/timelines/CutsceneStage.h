#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace npc {
class NpcView;
}
namespace world {
struct ILocationInteractionsProxy;
}

namespace chains {

// On the object with all that a place shows only for a while: in a cutscene, or in a quest's fight. It hides the people
// of the place who have doubles there, also on the map.
class CutsceneStage final : public engine::Component {
public:
    void Inject(world::ILocationInteractionsProxy& map) { _map = &map; }
    FIELDS(_people)

private:
    void OnEnable() override { Update(); }
    void Update() override;  // also hides who comes meanwhile
    void OnDisable() override;
    std::vector<std::string> _people;
    std::vector<engine::Ref<npc::NpcView>> _hidden;
    world::ILocationInteractionsProxy* _map = nullptr;
};

}  // namespace chains
