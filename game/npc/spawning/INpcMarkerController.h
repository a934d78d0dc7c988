#pragma once
#include <string>

namespace engine {
class Transform;
}

namespace npc {

class NpcMarkerView;

// The signs over people's heads.
struct INpcMarkerController {
    virtual ~INpcMarkerController() = default;
    virtual void SetPlayer(engine::Transform* player) = 0;  // whom they face
    virtual void Add(NpcMarkerView& marker) = 0;
    virtual void Remove(NpcMarkerView& marker) = 0;
    virtual void ShowQuestMarker(const std::string& npc, bool isActive) = 0;  // a quest leads to him, wherever he is
    virtual NpcMarkerView* TryGetMarker(const std::string& npc) const = 0;
};

}  // namespace npc
