#pragma once
#include "game/items/cells/AbstractDragCell.h"
#include "game/items/table/Item.h"
#include "game/ui/windows/Panels.h"

#include <vector>

namespace engine {
class ScrollView;
}
namespace items {
class AbstractContainer;
class UIDragContainerDisplay;
class UIFilteredDragContainerDisplay;
}  // namespace items

namespace npc {

// What the player wears, and the weapons that hang at his belt.
class UiEquipmentContainer final : public engine::Component {
public:
    using Touch = items::AbstractDragCell::Touch;
    FIELDS(_equipment, _belt)
    void Set(items::IStorage& equipment, const items::AbstractContainer& belt);
    void Listen(const Touch& onClick, const Touch& onDrag, items::UIDragItem* dragItem);
    void Unlisten();
    void Refresh();

    // Where things of a kind belong: none, or -1, for what isn't worn. A weapon may go to the first or second place of
    // the belt, else to a free one.
    items::IStorage* GetStorage(items::ThingClass kind) const;
    int GetIndex(items::ThingClass kind, int index) const;
    bool TryPut(items::Cell& cell);  // where it belongs, if that is free

private:
    engine::Ref<items::UIDragContainerDisplay> _equipment;
    engine::Ref<items::UIFilteredDragContainerDisplay> _belt;
    engine::Ref<items::IStorage> _equipmentStorage, _beltStorage;
};

// All finds that the player has: worn, in the belt, in his backpack and bags.
class UIInventoryPanelForShop final : public ui::AbstractPanel {
public:
    using Touch = items::AbstractDragCell::Touch;
    FIELDS_AFTER(ui::AbstractPanel, _equipment, _artifacts, _artifactScroll)
    UiEquipmentContainer& Equipment() const { return *_equipment; }
    items::UIFilteredDragContainerDisplay& Inventory() const { return *_artifacts; }
    void SetArtifacts(items::IStorage& inventory);
    void Refresh();
    void Unlisten() override;

private:
    engine::Ref<UiEquipmentContainer> _equipment;
    engine::Ref<items::UIFilteredDragContainerDisplay> _artifacts;
    engine::Ref<engine::ScrollView> _artifactScroll;
};

}  // namespace npc
