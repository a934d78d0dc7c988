#include "game/loot/tables/DropContainersData.h"

#include "game/items/giving/ItemsForAdd.h"

namespace loot {

int ItemEntry::Count() const { return Min; }

std::vector<ItemEntry> DropContainerModel::Container::GetEntries(int, const npc::ArtefactRaiseData&) const {
    return {};
}

const DropContainerModel& DropContainersData::Get(const std::string&) const {
    static const DropContainerModel none;
    return none;
}
const DropContainerModel& DropContainersData::Get(const DropContainerComponent&) const { return Get("Open"); }
std::vector<ItemEntry> DropContainersData::GetAllEntries(const std::string&) const { return {}; }

DropContainersData::ItemWithQuantity DropContainersData::GetRandomPrizeFromContainer(const std::string&) const {
    return {};
}
std::vector<DropContainersData::ItemWithQuantity> DropContainersData::GetRarePrizesFromContainer(const std::string&,
                                                                                                 int) const {
    return {};
}
std::vector<items::ItemForAdd> DropContainersData::GetRarePrizesFromContainer(const std::string&, int, int,
                                                                              bool) const {
    return {};
}
std::vector<items::ItemForAdd> DropContainersData::GetAllPrizes(const std::string&) const { return {}; }
std::vector<items::ItemForAdd> DropContainersData::GetPrizes(const std::string&) const { return {}; }

}  // namespace loot

STAND_IN(loot::DropContainersData)
