#include "game/loot/containers/DropContainerManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/loot/containers/Container.h"

namespace loot {

DropContainerManager::DropContainerManager(items::ContainersFactory& factory, items::Items& items,
                                           ui::WindowsController& windows)
    : _factory(factory), _items(items), _backpack(windows.Window<items::BackpackManager, std::string>()) {}
DropContainerManager::~DropContainerManager() = default;

// One at a time, and saved with the player's own storages: what was taken stays taken.
Container* DropContainerManager::CreateContainer(engine::SceneObject& object, const DropContainerModel& model,
                                                 const std::vector<items::ItemForAdd>* items) {
    _object = &object;
    _current = std::make_unique<Container>();
    _current->Uid = model.Uid, _current->Name = model.Name;
    const bool isKnown = _factory.GetSavedContainer(model.Uid) != nullptr;
    auto& storage = dynamic_cast<items::Storage&>(_factory.Container(model.Uid, Container::TOTAL_SIZE));
    _current->ItemsToDrop = {std::shared_ptr<void>(), &storage};
    if (!isKnown && items)
        for (int index = 0; const items::ItemForAdd& each : *items)
            storage.At(index++).Set(_items.Get(each.Uid), each.Quantity, each.Durability, each.Rare, each.Stars);
    return _current.get();
}
void DropContainerManager::Open(engine::SceneObject& object, const std::string&) {
    if (_current && _object == &object) _backpack.Fire("DropContainer");
}

}  // namespace loot

STAND_IN(loot::DropContainerManager)
