#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/app/save/SavedRecord.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsData.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/base/IBaseBuildingsHandler.h"

#include <algorithm>

namespace worldmap {

struct TrashSaveValue {
    std::string Uid;
    items::ItemsForAdd Items;
    FIELDS(Uid, Items)
    bool operator==(const TrashSaveValue& other) const { return Uid == other.Uid && Items.Items == other.Items.Items; }
};

struct BaseBuildingsHandlerForTrashNeeds {
    using FromContainer = void;
    app::SavedRecord<std::vector<TrashSaveValue>, "trash.save.items"> _rests;
    BaseBuildingsData& _data;
    BaseBuildingsSaver& _saver;
    items::Items& _items;
    loot::DropContainersData& _containers;
    engine::Random& _random;
    app::AddItemGroup& _addItemGroup;
    app::StatisticsAdd& _statisticsAdd;
    NeedRefreshBaseBuildingsState& _needRefresh;
};

// A heap gives all that lies in it, and is gone. What finds no room stays for the next time.
class BaseBuildingsHandlerForTrash final : public engine::Implements<IBaseBuildingsHandler>,
                                           BaseBuildingsHandlerForTrashNeeds {
public:
    explicit BaseBuildingsHandlerForTrash(BaseBuildingsHandlerForTrashNeeds needs)
        : BaseBuildingsHandlerForTrashNeeds(std::move(needs)) {}
    std::vector<BaseBuildingEnterPlaceState> Types() const override { return {BaseBuildingEnterPlaceState::Trash}; }
    void Open(const std::string& uid) override;

private:
    items::ItemsForAdd ItemsOf(const BaseBuildingValue& heap) const;
};

items::ItemsForAdd BaseBuildingsHandlerForTrash::ItemsOf(const BaseBuildingValue& heap) const {
    const TrashSaveValue* rest = engine::FindBy(*_rests, &TrashSaveValue::Uid, heap.Uid);
    if (!rest) return _containers.GetPrizes(heap.AddParameter, _random);
    items::ItemsForAdd left = rest->Items;  // what the game no longer has would lie there for ever
    std::erase_if(left.Items,
                  [this](const items::ItemForAdd& each) { return !_items.Get(items::ThingType(each.Uid)); });
    return left;
}

void BaseBuildingsHandlerForTrash::Open(const std::string& uid) {
    const BaseBuildingValue* heap = _data.Get(uid);
    if (!heap) return;
    items::AddItemData data{.Items = ItemsOf(*heap), .Placement = "base_location_trash"};
    _addItemGroup.Fire(data);

    std::vector<items::ItemForAdd>& left = data.Items.Items;
    const bool isTouched =
        std::ranges::any_of(left, [](const auto& each) { return each.Quantity < each.ShadowQuantity; });
    std::erase_if(left, [](const auto& each) { return each.Quantity < 1; });
    if (!left.empty()) {
        if (isTouched) engine::FindOrAdd(*_rests, &TrashSaveValue::Uid, uid).Items = data.Items;
        return _rests.Save();
    }
    std::erase_if(*_rests, [&](const TrashSaveValue& each) { return each.Uid == uid; });
    _saver.Remove(uid);
    _needRefresh.Fire();
    _statisticsAdd.Fire("base.take.trash", 1);
    _statisticsAdd.Fire("remove.trash." + uid, 1);
}

}  // namespace worldmap

SERVICE(worldmap::BaseBuildingsHandlerForTrash)
