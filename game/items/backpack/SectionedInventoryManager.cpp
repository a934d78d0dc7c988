#include "game/items/backpack/SectionedInventoryManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Layouts.h"
#include "engine/gui/Rectangle.h"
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

void InventoryPanelSection::Set(const std::string& title, int rows) {
    _header->SetText(title);
    const float row = _layoutGroup->CellSize().y + _layoutGroup->Spacing().y;
    GetRectangle()->SetHeight(GetRectangle()->Height() + static_cast<float>(rows) * row);
}

InventoryPanelSection& UiSectionedInventoryPanel::AddSection() {
    auto& section = engine::Instantiate(*_diContainer, *_sectionPrefab, {.Parent = &_sectionRoot->Object()});
    _sections.emplace_back(&section);
    return section;
}
void UiSectionedInventoryPanel::Refresh() {
    for (const auto& each : _sections) each->Container().Refresh();
}
void UiSectionedInventoryPanel::Clear() {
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
SectionedInventoryManager::~SectionedInventoryManager() = default;

void SectionedInventoryManager::Listen() {
    if (!_view || std::exchange(_isListen, true)) return;
    _selectionManager.Listen({this, &SectionedInventoryManager::Refresh});
}
void SectionedInventoryManager::Unlisten() {
    if (!std::exchange(_isListen, false)) return;
    _selectionManager.Unlisten({this, &SectionedInventoryManager::Refresh});
    Clear();
}
void SectionedInventoryManager::Clear() {
    _view->Clear();
    for (const SubContainer& each : _containers) _selectionManager.Unregister({&each.Storage()});
    _containers.clear();
}

void SectionedInventoryManager::SetContainers(const std::vector<EItemStorageSource>& sources, const Filter& filter) {
    Clear();
    Filter hide;  // where bags have a section, their things are shown there
    if (std::ranges::find(sources, EItemStorageSource::Bags) != sources.end())
        hide = [](const Cell& cell) { return cell.Thing && cell.Thing->Kind == ThingClass::Bag; };
    for (const EItemStorageSource each : sources) AddSection(each, filter, hide);
    Refresh();
}
void SectionedInventoryManager::AddSection(EItemStorageSource source, const Filter& filter, const Filter& hide) {
    auto maybe = [&](const std::optional<StackContainer>& view) {
        return view ? std::optional(SubContainer(*view)) : std::nullopt;
    };
    const char* title = "";
    std::optional<SubContainer> part;
    switch (source) {
        case EItemStorageSource::Pockets:
            title = "Inventory.Pocket", part.emplace(_playerBackpacks.GetBackpack());
            break;
        case EItemStorageSource::Backpack:
            title = "Inventory.Backpack";
            if (IStorage* worn = _playerBackpacks.SelectedBackpack())
                part.emplace(*worn, _playerBackpacks.GetBackpack().Database(), 0, worn->CountUnblocked());
            break;
        case EItemStorageSource::Equipment:
            title = "Equipment", part.emplace(_playerBackpacks.GetEquipment());
            break;
        case EItemStorageSource::Belt:
            title = "Belt", part.emplace(_playerBackpacks.GetBelt());
            break;
        case EItemStorageSource::Warehouse:
            title = "In.Warehouse", part = maybe(_playerBackpacks.GetWarehouse());
            break;
        case EItemStorageSource::Chests:
            title = "In.Chests", part = maybe(_playerBackpacks.GetChests(false));
            break;
        case EItemStorageSource::PocketsAndBackpack:
            title = "In.Inventory", part = _playerBackpacks.GetInventory();
            break;
        case EItemStorageSource::Bags:
            title = "In.Bags", part = maybe(_playerBackpacks.GetBags());
            break;
    }
    if (!part || part->Length() < 1) return;
    _selectionManager.Register({&part->Storage()});
    InventoryPanelSection& section = _view->AddSection();
    constexpr int columns = 5;
    const int rows = (part->Length() + columns - 1) / columns;
    section.Set(_localization.Get(title), rows);
    UIFilteredDragContainerDisplay& grid = section.Container();
    if (hide) grid.SetHideFilter(hide);
    grid.Initialize(*part, filter, rows * columns);
    grid.Listen({&_selectionManager, &SelectionManager::OnClick}, {&_selectionManager, &SelectionManager::OnDrag},
                _dragItem.Get());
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
            const int here = cell.Contains(item) ? std::min(cell.Quantity, count - taken) : 0;
            if (here > 0) cell.Remove(here), taken += here;
        }
    return taken;
}

}  // namespace items

COMPONENT(items::InventoryPanelSection)
COMPONENT(items::UiSectionedInventoryPanel)
SERVICE(items::SectionedInventoryManager)
