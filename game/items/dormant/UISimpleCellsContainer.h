#pragma once
#include "game/items/cells/UISimpleCell.h"

#include <vector>

namespace engine {
class Container;
}

namespace items {

struct IStorage;

// Shows a storage in which nothing can be moved.
class UISimpleCellsContainer final : public engine::Component {
public:
    FIELDS(_prefab, _place)
    void Inject(engine::Container* container) { _di = container; }
    void Initialize(IStorage& storage, bool withEmptyCells = true);  // else without the blocked ones
    void Refresh();
    const std::vector<engine::Ref<UISimpleCell>>& Cells() const { return _cells; }

private:
    engine::Ref<UISimpleCell> _prefab;
    engine::Ref<engine::Transform> _place;
    engine::Container* _di = nullptr;
    engine::Ref<IStorage> _storage;
    std::vector<engine::Ref<UISimpleCell>> _cells;
};

}  // namespace items
