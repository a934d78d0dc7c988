#include "game/npc/trader/UiSellContainer.h"

#include "engine/scene/ComponentType.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/storage/ContainersFactory.h"

namespace npc {

items::IStorage& UiSellContainer::Storage() {
    if (!_storage) {
        _storage = &_factory->Container(containerUid, SLOTS);
        _storage->Listen({this, &UiSellContainer::AdjustPositions});
    }
    return *_storage;
}

void UiSellContainer::Listen(const items::AbstractDragCell::Touch& onClick,
                             const items::AbstractDragCell::Touch& onDrag, items::UIDragItem* dragItem) {
    for (int index = 0; const auto& cell : cells) cell->Listen(index++, onClick, onDrag, dragItem, Storage());
}
void UiSellContainer::Unlisten() {
    for (const auto& cell : cells) cell->Unlisten();
}

std::vector<items::Cell*> UiSellContainer::GetItems() {
    std::vector<items::Cell*> items;
    for (items::Cell& cell : Storage().Cells())
        if (cell.Thing) items.push_back(&cell);
    return items;
}
int UiSellContainer::GetIndex() {
    const int filled = static_cast<int>(GetItems().size());
    return filled < SLOTS ? filled : -1;
}

void UiSellContainer::SetItemSource(int toIndex, const std::string& fromContainer, int fromIndex) {
    std::string& to = _sellSources[static_cast<std::size_t>(toIndex)];
    if (fromContainer == containerUid)
        std::swap(to, _sellSources[static_cast<std::size_t>(fromIndex)]);
    else
        to = fromContainer;
}

// The things that are left move to the front, in their order.
void UiSellContainer::AdjustPositions() {
    std::size_t filled = 0;
    for (std::size_t i = 0; i < SLOTS; ++i) {
        items::Cell& cell = Storage().At(static_cast<int>(i));
        if (!cell.Thing) continue;
        if (i != filled) {
            Storage().At(static_cast<int>(filled)).Swap(cell);
            _sellSources[filled] = std::exchange(_sellSources[i], "");
        }
        ++filled;
    }
    for (; filled < SLOTS; ++filled) _sellSources[filled].clear();
}

void UiSellContainer::Refresh() {
    for (int index = 0; const auto& widget : cells) {
        items::Cell& cell = Storage().At(index++);
        widget->ShowBlocked(false);
        if (!cell.Thing) {
            widget->Clear();
            continue;
        }
        widget->Set(cell);
        cell.Selected ? widget->Select() : widget->Deselect();
    }
}

}  // namespace npc

COMPONENT(npc::UiSellContainer)
