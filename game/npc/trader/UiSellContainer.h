#pragma once
#include "engine/scene/Component.h"
#include "game/items/cells/AbstractDragCell.h"

#include <array>
#include <string>
#include <vector>

namespace items {
class ContainersFactory;
}

namespace npc {

// Four places for what the trader shall have. Their storage is saved; gaps close by themselves.
class UiSellContainer final : public engine::Component {
public:
    static constexpr int SLOTS = 4;

    void Inject(items::ContainersFactory& factory) { _factory = &factory; }
    FIELDS(containerUid, cells)

    items::IStorage& Storage();
    void Listen(const items::AbstractDragCell::Touch& onClick, const items::AbstractDragCell::Touch& onDrag,
                items::UIDragItem* dragItem);
    void Unlisten();
    std::vector<items::Cell*> GetItems();
    int GetIndex();  // the first free one, or -1
    // Where a thing comes from, so that it can go back there.
    void SetItemSource(int toIndex, const std::string& fromContainer, int fromIndex);
    const std::string& GetItemSource(int index) const { return _sellSources[static_cast<std::size_t>(index)]; }
    void Refresh();

private:
    void AdjustPositions();
    std::string containerUid = "SellForSoft";
    std::vector<engine::Ref<items::AbstractDragCell>> cells;
    items::ContainersFactory* _factory = nullptr;
    engine::Ref<items::IStorage> _storage;
    std::array<std::string, SLOTS> _sellSources;
};

}  // namespace npc
