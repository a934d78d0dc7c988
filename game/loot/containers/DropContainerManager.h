#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

#include <string>
#include <vector>

namespace engine {
class SceneObject;
}
namespace items {
struct ItemForAdd;
}

namespace loot {

class Container;
class DropContainerComponent;
struct DropContainerModel;

// Knows what each container of the land holds, and opens them.
class DropContainerManager final : public engine::Implements<> {
public:
    void Open(DropContainerComponent&) {}  // the player walks there first
    void Open(engine::SceneObject&, const std::string& /*uid*/) {}

    // Its content is drawn once; none without a DropContainerComponent.
    Container* CreateContainer(DropContainerComponent&, bool /*withMarker*/ = false) { return nullptr; }
    Container* CreateContainer(engine::SceneObject&) { return nullptr; }
    // With these items in place of drawn ones, if given.
    Container* CreateContainer(engine::SceneObject&, const DropContainerModel&, const std::vector<items::ItemForAdd>*) {
        return nullptr;
    }
    void CreatePlayerDrop(DropContainerComponent&, const std::vector<items::ItemForAdd>&,
                          engine::Callback<> /*onGet*/) {}

    Container* Current() const { return nullptr; }  // the one opened last
    engine::SceneObject* CurrentObject() const { return nullptr; }
    void SaveCurrentContainer() {}
    const engine::Stream<Container&>& OpenContainerCommand() const { return _openContainerCommand; }

    void Break(Container&) {}  // its lock is open
    void Destroy(Container&) {}
    void FullDestroy(DropContainerComponent&) {}
    void FullDestroy(engine::SceneObject&) {}

private:
    engine::Stream<Container&> _openContainerCommand;
};

}  // namespace loot
