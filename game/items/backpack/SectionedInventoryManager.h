/*
 * Declares the three layers of the sectioned list: a section with title and grid, the panel that
 * makes sections from a prefab, and the manager that decides what they show. Calls go down from
 * the manager: SetContainers has the panel add sections and fills each one's grid. The panel holds
 * only what is seen, while the manager holds the storage parts behind it, so both are cleared
 * together.
 */
#pragma once
#include "game/items/backpack/ISectionedBackpack.h"
#include "game/items/cells/AbstractDragCell.h"

#include <string>
#include <vector>

namespace engine {
class GridLayout;
}
namespace framework {
class LocalizationManager;
}

namespace items {

class PlayerBackpacksManager;
class SelectionManager;
class SubContainer;
class UIFilteredDragContainerDisplay;

// A storage under its title.
class InventoryPanelSection final : public engine::Component {
public:
    FIELDS(_header, _container, _layoutGroup)
    UIFilteredDragContainerDisplay& Container() const { return *_container; }
    void Set(const std::string& title, int rows);

private:
    engine::Ref<engine::Text> _header;
    engine::Ref<UIFilteredDragContainerDisplay> _container;
    // Tells the size of a cell and the gap between cells, from which Set works out the height of a
    // row.
    engine::Ref<engine::GridLayout> _layoutGroup;
};

class UiSectionedInventoryPanel final : public ui::AbstractPanel {
public:
    // Must run before AddSection, which dereferences the container to make a section.
    void Inject(engine::Container& container) { _diContainer = &container; }
    FIELDS_AFTER(ui::AbstractPanel, _sectionRoot, _sectionPrefab)
    InventoryPanelSection& AddSection();
    const std::vector<engine::Ref<InventoryPanelSection>>& Sections() const { return _sections; }
    void Refresh();
    void Clear();

private:
    engine::Ref<engine::Transform> _sectionRoot;
    engine::Ref<InventoryPanelSection> _sectionPrefab;
    std::vector<engine::Ref<InventoryPanelSection>> _sections;
    engine::Container* _diContainer = nullptr;
};

// All that the player owns, in sections: what a lock beside it can be filled with.
class SectionedInventoryManager final : public engine::Extends<ui::PanelManager<UiSectionedInventoryPanel>> {
public:
    using Filter = std::function<bool(const Cell&)>;
    SectionedInventoryManager(UiSectionedInventoryPanel* view, PlayerBackpacksManager& playerBackpacks,
                              SelectionManager& selectionManager, UIDragItem* dragItem,
                              framework::LocalizationManager& localization);
    ~SectionedInventoryManager();

    std::string Uid() const override { return "SectionedInventory"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;
    void Unlisten() override;
    // Clearing drops the parts as well as the sections, so the list stays empty after another
    // Attach until SetContainers is called.
    void Detach() override { Extends::Detach(), Clear(); }
    // Replaces whatever was shown. Sections appear in the order of the sources, and a source the
    // player has nothing for is left out.
    void SetContainers(const std::vector<EItemStorageSource>& sources, const Filter& filter);
    bool Contains(const std::string& item) const;
    int Count(const std::string& item) const;
    int Take(const std::string& item, int count);  // from the first sections first; tells how many there were
    // Redraws the sections there are. A storage he gets later appears only through SetContainers.
    void Refresh() { _view->Refresh(); }

private:
    void AddSection(EItemStorageSource source, const Filter& filter, const Filter& hide);
    void Clear();
    PlayerBackpacksManager& _playerBackpacks;
    SelectionManager& _selectionManager;
    engine::Ref<UIDragItem> _dragItem;
    framework::LocalizationManager& _localization;
    // In the order shown, which is also the order Take goes by. Each one's storage is registered
    // with the selection manager while it is in here.
    std::vector<SubContainer> _containers;
    bool _isListen = false;
};

}  // namespace items
