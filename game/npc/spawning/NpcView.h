#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace npc {

// On a person that the player can talk to. Nobody has anything to say yet.
class NpcView final : public engine::Component {
public:
    FIELDS(Uid)
    std::string Uid;
    bool HasDialogs = false;
};

}  // namespace npc
