#pragma once
#include "engine/core/Life.h"
#include "game/loot/tables/DropContainersData.h"

#include <memory>
#include <string>

namespace items {
class Items;
class Storage;
struct ItemsForAdd;
}  // namespace items

namespace loot {

// What a container of the land holds, and how it opens.
class Container final : public engine::Trackable {
public:
    static constexpr int TOTAL_SIZE = 20;  // cells at least

    Container(std::string uid, const items::Items& items);
    // A container as its row tells, with what was drawn from that.
    Container(const DropContainerModel& row, const std::vector<ItemEntry>& drawn, const items::Items& items,
              engine::Random& random);

    void FillStorage(const std::vector<items::ItemForAdd>& things);  // these in place of all that it had
    items::ItemsForAdd GetItemsFromStorage() const;
    bool IsEmpty() const;

    std::shared_ptr<items::Storage> ItemsToDrop;
    std::string Uid;
    loot::TypeDropContainers TypeDropContainers = loot::TypeDropContainers::Standart;
    bool IsDoubled = false;
    bool IsOpenAnimation = false;
    int ProbalityMainPrize = 0;  // per cent
    std::string Icon, Name;
    bool IsAlreadyOpen = false;
    bool IsInLocation = false;  // it is saved with the place
    bool CloseDropAlreadyOpened = false;
    int KeysRequired = 0, DublonsRequired = 0, VideoRequired = 0;  // still to be paid

private:
    const items::Items& _items;
};

}  // namespace loot
