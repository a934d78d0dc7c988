#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"
#include "game/ui/windows/WindowsController.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class SceneObject;
}
namespace items {
class BackpackManager;
class ContainersFactory;
class Items;
struct ItemForAdd;
}  // namespace items

namespace loot {

class Container;
class DropContainerComponent;
struct DropContainerModel;

// Knows what each container of the land holds, and opens them.
class DropContainerManager final : public engine::Implements<> {
public:
    DropContainerManager(items::ContainersFactory& factory, items::Items& items, ui::WindowsController& windows);
    ~DropContainerManager();
    void Open(DropContainerComponent&) {}  // the player walks there first
    void Open(engine::SceneObject& object, const std::string& uid);

    // Its content is drawn once; none without a DropContainerComponent.
    Container* CreateContainer(DropContainerComponent&, bool /*withMarker*/ = false) { return nullptr; }
    Container* CreateContainer(engine::SceneObject&) { return nullptr; }
    // With these items in place of drawn ones, if given.
    Container* CreateContainer(engine::SceneObject& object, const DropContainerModel& model,
                               const std::vector<items::ItemForAdd>* items);
    void CreatePlayerDrop(DropContainerComponent&, const std::vector<items::ItemForAdd>&,
                          engine::Callback<> /*onGet*/) {}

    Container* Current() const { return _current.get(); }  // the one opened last
    engine::SceneObject* CurrentObject() const { return _object.Get(); }
    void SaveCurrentContainer() {}
    const engine::Stream<Container&>& OpenContainerCommand() const { return _openContainerCommand; }

    void Break(Container&) {}  // its lock is open
    void Destroy(Container&) {}
    void FullDestroy(DropContainerComponent&) {}
    void FullDestroy(engine::SceneObject&) {}

private:
    items::ContainersFactory& _factory;
    items::Items& _items;
    ui::OpenSignal<std::string> _backpack;
    std::unique_ptr<Container> _current;
    engine::Ref<engine::SceneObject> _object;
    engine::Stream<Container&> _openContainerCommand;
};

}  // namespace loot
