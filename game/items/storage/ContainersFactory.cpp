#include "game/items/storage/ContainersFactory.h"

#include "engine/container/Service.h"
#include "game/items/bags/Bags.h"
#include "game/items/storage/SuperStorage.h"
#include "game/items/table/Items.h"

#include <algorithm>
#include <array>

namespace items {
namespace {

// --- Saves of older versions ---

// A chest's storage had the chest's name.
std::string StorageOf(const std::string& saved) { return saved.starts_with("ChestNormal.") ? "Input" + saved : saved; }
const Item* ItemOf(const std::string& saved, const Items& items) {
    static constexpr std::array ofPastFeasts{
        "PumpkinSeed",        "Candle",           "Pumpkin",   "ChristmasToyStar", "ChristmasToyRed",
        "ChristmasToyYellow", "ChristmasToyBlue", "TreeCone",  "Garland",          "SantaHat",
        "SantaPants",         "SantaJacket",      "SantaBoots"};
    if (saved.empty() || std::ranges::count(ofPastFeasts, saved)) return nullptr;
    return items.Get(saved == "WoodenHammer" ? "Hammer" : saved);
}

}  // namespace

IStorage& ContainersFactory::Container(const Settings& settings) {
    auto& storage = _storages[settings.Uid];
    if (storage) return *storage;
    const auto removed =
        std::find_if(_removed.begin(), _removed.end(), [&](auto& each) { return each->Uid() == settings.Uid; });
    if (removed == _removed.end()) {
        storage = std::make_unique<Storage>(settings);
    } else {  // views that were made before see the new cells
        storage = std::move(*removed);
        _removed.erase(removed);
        storage->Renew(settings);
    }
    if (const Bag* bag = _bags.Find(settings.Uid.substr(0, settings.Uid.find('['))))
        storage->TakeOnly(bag->CompatibleItemGroups);
    return *storage;
}
const app::LongEntry* ContainersFactory::GetSavedEntry(const std::string& uid) const {
    const auto found = _entries.find(uid);
    return found == _entries.end() ? nullptr : &found->second;
}
IStorage* ContainersFactory::GetSavedContainer(const std::string& uid) {
    const auto found = _storages.find(uid);
    return found == _storages.end() ? nullptr : found->second.get();
}
std::vector<IStorage*> ContainersFactory::GetSavedContainers(const std::string& part) {
    std::vector<IStorage*> found;
    for (auto& [uid, storage] : _storages)
        if (uid.find(part) != std::string::npos) found.push_back(storage.get());
    return found;
}
IStorage* ContainersFactory::GetBag(const items::Cell& bag) {
    const bool isBag = bag.Thing && bag.Thing->Kind == ThingClass::Bag && bag.BagUnique;
    return isBag ? GetSavedContainer(BagUid(bag.Thing->Uid, bag.BagUnique)) : nullptr;
}
void ContainersFactory::ResizeStorage(const std::string& uid, int size) {
    if (IStorage* storage = GetSavedContainer(uid)) storage->Resize(size);
}
StackContainer ContainersFactory::SuperStack(const std::string& uid, const std::vector<IStorage*>& storages) {
    return {std::make_shared<SuperStorage>(uid, storages), _database};
}
CellContainer ContainersFactory::MultyCell(const std::string& uid, const std::vector<IStorage*>& storages) {
    return {std::make_shared<SuperStorage>(uid, storages), _database};
}

void ContainersFactory::Save(app::PlayerJson& player) {
    if (!player.Containers) player.Containers.emplace();
    player.Containers->resize(_storages.size());
    auto saved = player.Containers->begin();
    for (auto& [uid, storage] : _storages) *saved++ = storage->Saved();
    player.UidEntries.clear(), player.Entries.emplace();
    for (auto& [uid, entry] : _entries) player.UidEntries.push_back(uid), player.Entries->push_back(entry);
    player.UidStringEntries.clear(), player.StringEntries.emplace();
    for (auto& [uid, entry] : _stringEntries)
        player.UidStringEntries.push_back(uid), player.StringEntries->push_back(entry);
}

void ContainersFactory::Load(const app::PlayerJson& player) {
    if (player.Containers) {
        for (const StorageJson& saved : *player.Containers) {
            IStorage& storage = Container(StorageOf(saved.U), static_cast<int>(saved.C.size()));
            const CellRange cells = storage.Cells();
            for (std::size_t i = 0; i < std::min(cells.size(), saved.C.size()); ++i) {
                const CellData& data = saved.C[i];
                const Item* item = ItemOf(data.U, _database);
                cells[i].Reset();
                cells[i].SetBlocked(data.B);
                if (!item) continue;
                cells[i].Set(item, data.Q, data.D, data.R, data.S);
                cells[i].ArtefactUnique = data.A, cells[i].BagUnique = data.G;
            }
            storage.Fire();
        }
    }
    auto restore = [](auto& map, const auto& uids, const auto& entries) {
        if (!entries) return;
        map.clear();
        for (std::size_t i = 0; i < std::min(uids.size(), entries->size()); ++i) map.emplace(uids[i], (*entries)[i]);
    };
    restore(_entries, player.UidEntries, player.Entries);
    restore(_stringEntries, player.UidStringEntries, player.StringEntries);
}

bool ContainersFactory::RemoveContainer(const std::string& uid) {
    const auto found = _storages.find(uid);
    if (found == _storages.end()) return false;
    Storage& storage = *_removed.emplace_back(std::move(found->second));
    _storages.erase(found);
    for (items::Cell& cell : storage.Cells())
        if (const IStorage* bag = GetBag(cell)) RemoveContainer(std::string(bag->Uid()));
    return true;
}
void ContainersFactory::RemoveAllContainers() {
    for (auto& [uid, storage] : _storages) {
        storage->Clear();
        _removed.push_back(std::move(storage));
    }
    _storages.clear();
    for (auto& entry : _entries) entry.second.Value = 0;
    for (auto& entry : _stringEntries) entry.second.Value.clear();
}

}  // namespace items

SERVICE(items::ContainersFactory)
