#include "game/assembly/save/BuildsService.h"

#include "engine/core/Random.h"
#include "game/items/giving/CellsToMail.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/stations/model/Stations.h"

#include <algorithm>

namespace assembly {

std::string BuildsService::CreateUniqueForBuilding(engine::Random& random) {
    static constexpr char digits[] = "0123456789abcdef";
    std::string unique = "xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx";  // of random numbers alone
    for (char& each : unique)
        if (each == 'x' || each == 'y') each = digits[each == 'x' ? random.Int(0, 16) : random.Int(8, 12)];
    return unique;
}
std::string BuildsService::GetNewBuildsSaveKey(building::NewBuildKey key) {
    return "save.data.list.new.build." + engine::ToText(key);
}
std::string BuildsService::GetOldBuildsSaveKey(const std::string& name) { return "save.data.list.new.build." + name; }

void BuildsService::RemoveBuild(std::vector<building::NewBuildValue>& builds, const std::string& uid,
                                engine::Vector3& position) {
    const auto found = std::find_if(builds.begin(), builds.end(), [&](auto& each) { return each.Uid == uid; });
    if (found == builds.end()) return;
    position = found->Position;
    builds.erase(found);
}

std::vector<items::IStorage*> BuildsService::GetStorages(const building::NewBuildValue& chest) {
    std::vector<items::IStorage*> storages;
    if (const stations::Station* station = _stations.Find(chest.Uid))
        for (const items::StorageSettings& each : station->Containers)
            storages.push_back(&_containersFactory.Container(each.Uid + chest.Uid + "." + chest.Unique, each.Size,
                                                             each.UnblockedCells));
    return storages;
}
void BuildsService::SendToMailFromStorages(const std::vector<items::IStorage*>& storages) {
    for (items::IStorage* storage : storages)
        for (items::Cell& cell : storage->Cells())
            items::CellsToMail{_containersFactory, _mailManager}.Send(cell, "after_update");
}

}  // namespace assembly
