#pragma once
#include "engine/container/Container.h"

#include <set>
#include <string>

namespace engine {
class SceneObject;
}
namespace world {
struct DownToSurface;
struct MapLocationCreated;
}  // namespace world

namespace quests {

// Signs, areas and smokes of places that lie switched off until a quest wants them. A wish lasts: they are shown at each
// visit, until it is taken back.
class FinderInteractionObjects final : public engine::Implements<> {
public:
    FinderInteractionObjects(world::MapLocationCreated& created, world::DownToSurface& downToSurface);
    void SetMarkerWait(const std::string& uid);
    void RemoveMarkerWait(const std::string& uid);

private:
    void OnArrive(const std::string& location, engine::SceneObject& root);
    void Switch(const std::string& uid, bool on) const;
    engine::Ref<engine::SceneObject> _place;
    std::set<std::string> _awaited;
};

}  // namespace quests
