#pragma once
#include "engine/container/Container.h"

namespace npc {
class NpcView;

// Puts people where they belong. There are none yet.
class NpcSpawnSystem final : public engine::Implements<> {
public:
    void InitSpawnPoints() {}  // of the place that has just come
    void AddNpc(NpcView&) {}   // somebody whom others brought
};

}  // namespace npc
