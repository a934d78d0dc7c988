#pragma once
#include "game/items/cells/AbstractDragCell.h"

#include <vector>

namespace items {

// A storage as a grid of cells. Whoever shows it says what a touch does, and calls Refresh after each change.
class UIDragContainerDisplay final : public engine::Component {
public:
    FIELDS(_prefab, _place, _cellsInChilds)

    void Inject(engine::Container* container) { _di = container; }
    void Initialize(IStorage& storage, bool withEmptyCells = true);  // else without the blocked ones
    void Initialize(IStorage& storage, int length);
    void Refresh();
    void Listen(const AbstractDragCell::Touch& onClick, const AbstractDragCell::Touch& onDrag, UIDragItem* dragItem);
    void Unlisten();
    void Clear();                          // forgets the storage
    void AddCell(AbstractDragCell& cell);  // one that stands elsewhere shows the next cell of the storage

    // Each shows the storage's cell of its index.
    const std::vector<engine::Ref<AbstractDragCell>>& Cells() const { return _cells; }
    IStorage* Storage() const { return _storage.Get(); }

private:
    void Bind();
    engine::Ref<AbstractDragCell> _prefab;  // copied for cells that are missing
    engine::Ref<engine::Transform> _place;  // where they go; else below this object
    bool _cellsInChilds = false;            // some are there already
    engine::Container* _di = nullptr;
    engine::Ref<IStorage> _storage;
    std::vector<engine::Ref<AbstractDragCell>> _cells;
    std::size_t _length = 0;
    AbstractDragCell::Touch _onClick, _onDrag;  // also for cells that come later
    engine::Ref<UIDragItem> _dragItem;
};

}  // namespace items
