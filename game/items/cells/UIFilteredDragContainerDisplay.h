#pragma once
#include "game/items/cells/AbstractDragCell.h"

#include <functional>
#include <string>
#include <vector>

namespace items {

class SubContainer;

// Some cells of a storage as a grid without gaps: first those that a filter accepts, then, if wanted, the free ones.
// The rest stays away. A touch tells the cell's index in its storage.
class UIFilteredDragContainerDisplay final : public engine::Component {
public:
    using Filter = std::function<bool(const Cell&)>;
    struct IndexedCell {
        engine::Ref<AbstractDragCell> Actual;
        int RealIndex = 0;
    };

    FIELDS(_prefab, _place, _showEmpty, _showFiltered, _focusEligible)
    void Inject(engine::Container* container) { _di = container; }

    void Initialize(IStorage& storage, Filter filter, int size = -1);  // -1: as many as there are
    void Initialize(const SubContainer& part, Filter filter, int size = -1);
    // Cells that are never shown, from the next Initialize on.
    void SetHideFilter(Filter filter) { _filterForHide = std::move(filter); }
    void Refresh();
    void Listen(const AbstractDragCell::Touch& onClick, const AbstractDragCell::Touch& onDrag, UIDragItem* dragItem);
    void Unlisten();

    const std::vector<IndexedCell>& Cells() const { return _cells; }
    IStorage* Storage() const { return _storage.Get(); }

    // Move a thing here from another storage's cell: into a free cell that is shown, into any free cell, or into one of
    // a joined storage's members. False: nothing has changed.
    bool TryPutCurrent(Cell& cell);
    bool TryPutNew(Cell& cell);
    bool TryPutSpecific(Cell& cell, const std::string& storageUid);

private:
    void Build(int start, int end, int size);
    bool Put(Cell& cell, int index);
    engine::Ref<AbstractDragCell> _prefab;
    engine::Ref<engine::Transform> _place;
    bool _showEmpty = false, _showFiltered = false, _focusEligible = false;
    engine::Container* _di = nullptr;
    engine::Ref<IStorage> _storage;
    Filter _filter, _filterForHide;
    std::vector<engine::Ref<AbstractDragCell>> _widgets;
    std::vector<IndexedCell> _cells;
    int _start = 0, _end = 0, _length = 0;
    AbstractDragCell::Touch _onClick, _onDrag;
    engine::Ref<UIDragItem> _dragItem;
};

}  // namespace items
