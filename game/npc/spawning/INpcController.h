#pragma once

namespace npc {

class NpcView;

struct INpcController {
    virtual ~INpcController() = default;
    virtual bool Add(NpcView& npc) = 0;  // false: the person is known already
    virtual void Remove(NpcView& npc) = 0;
    virtual void Interact(NpcView& npc) = 0;  // starts the person's first dialog, if there is any
};

}  // namespace npc
