/*
 * Builds a scrollable list of titled grids over the player's storages, and counts or takes items
 * across them. SetContainers drops the old sections, then turns each source into a part of a
 * storage through Open, registers that storage with the selection manager and gives the part a
 * grid of its own. The parts are kept in _containers, which Contains, Count and Take search and
 * which Clear uses to undo the registrations. While listening, the grids are redrawn on the
 * selection manager's signal.
 */
#include "game/items/backpack/SectionedInventoryManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Layouts.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/ScrollView.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/cells/UIFilteredDragContainerDisplay.h"
#include "game/items/selection/SelectionManager.h"

#include <algorithm>

namespace items {
namespace {

// What a source is called, and what lies in it; nothing where he has no such thing.
std::pair<const char*, std::optional<SubContainer>> Open(PlayerBackpacksManager& his, EItemStorageSource source) {
    // Turns a view that may be missing into a part that may be missing, so that AddSection has a
    // single case to check.
    auto maybe = [](const std::optional<StackContainer>& view) {
        return view ? std::optional(SubContainer(*view)) : std::nullopt;
    };
    using enum EItemStorageSource;
    switch (source) {
        case Pockets:
            return {"Inventory.Pocket", SubContainer(his.GetBackpack())};
        case Backpack:
            // The part covers as many cells from 0 on as the backpack has open. Without a worn
            // backpack the case falls through to the empty result.
            if (IStorage* worn = his.SelectedBackpack())
                return {"Inventory.Backpack",
                        SubContainer(*worn, his.GetBackpack().Database(), 0, worn->CountUnblocked())};
            break;
        case Equipment:
            return {"Equipment", SubContainer(his.GetEquipment())};
        case Belt:
            return {"Belt", SubContainer(his.GetBelt())};
        case Warehouse:
            return {"In.Warehouse", maybe(his.GetWarehouse())};
        case Chests:
            // Chests are asked for without the warehouse, which is a source of its own.
            return {"In.Chests", maybe(his.GetChests(false))};
        case PocketsAndBackpack:
            return {"In.Inventory", his.GetInventory()};
        case Bags:
            // Bags that hold no stacks count as missing, so no empty section is shown for them.
            if (const auto bags = his.GetBags(); bags && PlayerBackpacksManager::GetQuantity(&bags->Storage()))
                return {"In.Bags", SubContainer(*bags)};
            break;
    }
    return {"", std::nullopt};
}

}  // namespace

void InventoryPanelSection::Set(const std::string& title, int rows) {
    _header->SetText(title);
    // A row takes a cell and the gap next to it. The rows are added to the height the section
    // already has, so this may run only once on each section: with cells of 100 and gaps of 10,
    // three rows add 330, and a second call would add them again.
    const float row = _layoutGroup->CellSize().y + _layoutGroup->Spacing().y;
    GetRectangle()->SetHeight(GetRectangle()->Height() + static_cast<float>(rows) * row);
}

InventoryPanelSection& UiSectionedInventoryPanel::AddSection() {
    // The container is passed along so that the new section's components can get what they need
    // injected.
    auto& section = engine::Instantiate(*_diContainer, *_sectionPrefab, {.Parent = &_sectionRoot->Object()});
    _sections.emplace_back(&section);
    return section;
}
void UiSectionedInventoryPanel::Refresh() {
    for (const auto& each : _sections) each->Container().Refresh();
}
void UiSectionedInventoryPanel::Clear() {
    // The list is emptied before anything is destroyed, so nobody finds a dying section in it.
    for (const auto& each : std::exchange(_sections, {}))
        if (each) each->Object().Destroy();
}

SectionedInventoryManager::SectionedInventoryManager(UiSectionedInventoryPanel* view,
                                                     PlayerBackpacksManager& playerBackpacks,
                                                     SelectionManager& selectionManager, UIDragItem* dragItem,
                                                     framework::LocalizationManager& localization)
    : Extends(view),
      _playerBackpacks(playerBackpacks),
      _selectionManager(selectionManager),
      _dragItem(dragItem),
      _localization(localization) {}
// Defined here because the header only declares SubContainer, and destroying the vector of them
// needs the whole type.
SectionedInventoryManager::~SectionedInventoryManager() = default;

void SectionedInventoryManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    _view->Object().GetBelow<engine::ScrollView>(engine::Inactive::Include)->SetVerticalPosition(1);
}
void SectionedInventoryManager::Listen() {
    // Without a view the flag stays false, so a later call can still subscribe. With one, a second
    // call does nothing and Refresh isn't subscribed twice.
    if (!_view || std::exchange(_isListen, true)) return;
    _selectionManager.Listen({this, &SectionedInventoryManager::Refresh});
}
void SectionedInventoryManager::Unlisten() {
    if (!std::exchange(_isListen, false)) return;
    _selectionManager.Unlisten({this, &SectionedInventoryManager::Refresh});
}
void SectionedInventoryManager::Clear() {
    _view->Clear();
    // Undoes the registration made in AddSection. _containers must still be full here, as it is
    // the only record of what was registered.
    for (const SubContainer& each : _containers) _selectionManager.Unregister({&each.Storage()});
    _containers.clear();
}

void SectionedInventoryManager::SetContainers(const std::vector<EItemStorageSource>& sources, const Filter& filter) {
    Clear();
    // Where bags have a section, their things are shown there. What he could still buy may lie between what he has.
    const bool hasBags = std::ranges::find(sources, EItemStorageSource::Bags) != sources.end();
    // The flag is captured by value because the grids are given this filter and may use it after
    // this method has returned.
    const Filter hide = [hasBags](const Cell& cell) {
        return cell.IsBlocked() || (hasBags && cell.Thing && cell.Thing->Kind == ThingClass::Bag);
    };
    for (const EItemStorageSource each : sources) AddSection(each, filter, hide);
    Refresh();
}
void SectionedInventoryManager::AddSection(EItemStorageSource source, const Filter& filter, const Filter& hide) {
    auto [title, part] = Open(_playerBackpacks, source);
    // Leaves before anything is registered, so that _containers and the registrations keep
    // matching.
    if (!part || part->Length() < 1) return;
    _selectionManager.Register({&part->Storage()});
    InventoryPanelSection& section = _view->AddSection();
    constexpr int columns = 5;
    int length = 0;
    // Blocked cells get no place, as the filter hides them. Bags are counted even where the filter
    // hides them too.
    for (int i = part->Start(); i < part->End(); ++i) length += !part->Storage().At(i).IsBlocked();
    // Rounds up to whole rows: 12 open cells give (12 + 4) / 5 = 3 rows and a grid of 15 places.
    // If all are blocked, 4 / 5 gives no row, and only the title is left.
    const int rows = (length + columns - 1) / columns;
    section.Set(_localization.Get(title), rows);
    UIFilteredDragContainerDisplay& grid = section.Container();
    grid.SetHideFilter(hide);
    grid.Initialize(*part, filter, rows * columns);
    grid.Listen({&_selectionManager, &SelectionManager::OnClick}, {&_selectionManager, &SelectionManager::OnDrag},
                _dragItem.Get());
    // Comes last, because the part is moved from and can't be used afterwards.
    _containers.push_back(std::move(*part));
}
bool SectionedInventoryManager::Contains(const std::string& item) const {
    return std::ranges::any_of(_containers, [&](const SubContainer& each) { return each.Contains(item); });
}

int SectionedInventoryManager::Count(const std::string& item) const {
    int count = 0;
    for (const SubContainer& part : _containers)
        for (const Cell& cell : part.Storage().Cells()) count += cell.Contains(item) ? cell.Quantity : 0;
    return count;
}
int SectionedInventoryManager::Take(const std::string& item, int count) {
    int taken = 0;
    for (const SubContainer& part : _containers)
        for (Cell& cell : part.Storage().Cells()) {
            // Takes no more than is still wanted. For 5 out of cells with 3 and 4, the first gives
            // 3 and the second 2, keeping 2. From then on this is 0, and the other cells stay
            // untouched.
            const int here = cell.Contains(item) ? std::min(cell.Quantity, count - taken) : 0;
            if (here > 0) cell.Remove(here), taken += here;
        }
    return taken;
}

}  // namespace items

COMPONENT(items::InventoryPanelSection)
COMPONENT(items::UiSectionedInventoryPanel)
SERVICE(items::SectionedInventoryManager)
