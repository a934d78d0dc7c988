#pragma once
#include "engine/scene/Component.h"

#include <map>

namespace engine {
class Container;
}

namespace building {

struct NewBuildValue;

// The parent of a key's piece objects.
class NewBuildConstructionsView final : public engine::Component {
public:
    // The new object isn't awake yet, so that it wakes at its place and in its colour. Pieces of a raft have local
    // positions.
    engine::SceneObject& Create(engine::Container& container, const engine::SceneObject& prefab,
                                const NewBuildValue& piece, bool isLocalPosition);
    engine::SceneObject* GetBuilding(int instanceId) const;
    void DestroyBuilding(int instanceId);

private:
    std::map<int, engine::Ref<engine::SceneObject>> _buildings;
};

}  // namespace building
