#pragma once

namespace npc {

class NpcView;

struct INpcController {
    virtual ~INpcController() = default;
    virtual bool Add(NpcView& npc) = 0;  // false: he is known
    virtual void Remove(NpcView& npc) = 0;
    virtual void Interact(NpcView& npc) = 0;  // the first dialog that he has, if any
};

}  // namespace npc
