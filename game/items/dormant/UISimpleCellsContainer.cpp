#include "game/items/dormant/UISimpleCellsContainer.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/storage/IStorage.h"

namespace items {

void UISimpleCellsContainer::Initialize(IStorage& storage, bool withEmptyCells) {
    _storage = &storage;
    const auto length = static_cast<std::size_t>(withEmptyCells ? storage.Length() : storage.CountUnblocked());
    engine::SceneObject& place = _place ? _place->Object() : Object();
    while (_prefab && _di && _cells.size() < length)
        _cells.emplace_back(&engine::Instantiate(*_di, *_prefab, {.Parent = &place}));
    for (std::size_t i = 0; i < _cells.size(); ++i) _cells[i]->Object().SetActive(i < length);
    Refresh();
}
void UISimpleCellsContainer::Refresh() {
    if (!_storage) return;
    for (int i = 0; i < std::min(_storage->Length(), static_cast<int>(_cells.size())); ++i) {
        const Cell& cell = _storage->At(i);
        _cells[i]->Enable(cell.Thing != nullptr);
        if (!cell.Thing) continue;
        _cells[i]->Set(*cell.Thing, cell.Quantity);
        _cells[i]->SetRare(cell.Rare);
    }
}

}  // namespace items

COMPONENT(items::UISimpleCellsContainer)
