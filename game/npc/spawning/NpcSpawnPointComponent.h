#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace npc {

class NpcView;

// A place where people may stand: below a place's group "People", or on an islet.
class NpcSpawnPointComponent final : public engine::Component {
public:
    FIELDS(Uid, LookPoint, WithDownPos)
    std::string Uid;
    engine::Ref<engine::Transform> LookPoint;  // he faces it
    bool WithDownPos = true;                   // he stands on the ground below

    engine::Ref<NpcView> Npc;   // who stands there
    std::string NpcPrefabName;  // his template
};

}  // namespace npc
