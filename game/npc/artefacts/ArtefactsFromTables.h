#pragma once
#include "engine/container/Container.h"
#include "game/items/table/Item.h"

namespace npc {

class ArtefactsFromTables final : public engine::Implements<> {
public:
    static bool IsArtefact(const items::Item& item);  // weapons and clothes
};

}  // namespace npc
