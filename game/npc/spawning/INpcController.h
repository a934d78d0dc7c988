#pragma once

namespace npc {

class NpcView;

struct INpcController {
    virtual ~INpcController() = default;
    virtual void Interact(NpcView& person) = 0;  // the first dialog that he has, if any
};

}  // namespace npc
