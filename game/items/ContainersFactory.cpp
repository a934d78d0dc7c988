#include "game/items/ContainersFactory.h"

#include "engine/container/Service.h"
#include "game/items/Items.h"

#include <algorithm>

namespace items {
namespace {

class Storage final : public IStorage {
public:
    explicit Storage(const StorageSettings& settings) : _uid(settings.Uid), _cells(static_cast<std::size_t>(settings.Size)) {
        if (settings.UnblockedCells)
            for (int i = settings.UnblockedCells; i < settings.Size; ++i) _cells[static_cast<std::size_t>(i)].IsBlocked = true;
    }
    const std::string& Uid() const override { return _uid; }
    std::vector<Cell>& Cells() override { return _cells; }

    // Made anew only when a cell has changed. Nobody tells: whoever holds a cell changes it in place.
    const StorageJson& Saved() {
        if (_cells == _savedCells) return _saved;
        _savedCells = _cells;
        _saved = {.U = _uid};
        for (const Cell& cell : _cells) {
            CellData& data = _saved.C.emplace_back(CellData{.B = cell.IsBlocked,
                                                            .A = cell.ArtefactUnique,
                                                            .R = cell.Rare,
                                                            .S = cell.Stars,
                                                            .G = cell.BagUnique});
            if (cell.Thing && cell.Quantity > 0)
                data.U = cell.Thing->Uid.Uid, data.Q = cell.Quantity, data.D = cell.Durability;
        }
        _saved.KeepText();
        return _saved;
    }

private:
    const std::string _uid;
    std::vector<Cell> _cells, _savedCells;
    StorageJson _saved{.U = _uid};
};

}  // namespace

const Item* Items::Get(const std::string& uid) {
    if (uid.empty() || uid == Item::None.Uid) return nullptr;
    return &_known.emplace(uid, Item{.Uid = uid, .StackSize = 999}).first->second;
}

std::vector<Cell*> AbstractContainer::Cells() const {
    std::vector<Cell*> cells;
    for (IStorage* storage : _storages)
        for (Cell& cell : storage->Cells()) cells.push_back(&cell);
    return cells;
}
int AbstractContainer::Empty() const {
    const std::vector<Cell*> cells = Cells();
    const auto free = std::find_if(cells.begin(), cells.end(), [](Cell* cell) { return cell->IsEmpty(); });
    return free == cells.end() ? -1 : static_cast<int>(free - cells.begin());
}
void AbstractContainer::Clear() const {
    for (Cell* cell : Cells()) cell->Reset();
}

int StackContainer::Count(const std::string& uid) const {
    int count = 0;
    for (Cell* cell : Cells())
        if (cell->Thing && cell->Thing->Uid.Uid == uid) count += cell->Quantity;
    return count;
}

bool CellContainer::Put(int index, const std::string& thing, int count, int durability, int rare) {
    const std::vector<Cell*> cells = Cells();
    const Item* item = _database.Get(thing);
    if (index < 0 || index >= static_cast<int>(cells.size()) || count < 1 || !item) return false;
    Cell& cell = *cells[static_cast<std::size_t>(index)];
    if (cell.IsBlocked || (cell.Thing && cell.Thing != item) || cell.Quantity + count > std::max(item->StackSize, 1))
        return false;
    cell.Set(item, cell.Quantity + count, item->Durability ? std::min(durability, item->Durability) : durability, rare);
    return true;
}

IStorage& ContainersFactory::Container(const Settings& settings) {
    auto& storage = _storages[settings.Uid];
    if (storage) return *storage;
    storage = std::make_unique<Storage>(settings);
    const auto removed =
        std::find_if(_removed.begin(), _removed.end(), [&](auto& each) { return each->Uid() == settings.Uid; });
    if (removed != _removed.end()) {  // views that were made before see the new cells
        (*removed)->Cells() = storage->Cells();
        storage = std::move(*removed);
        _removed.erase(removed);
    }
    return *storage;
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
std::shared_ptr<StackContainer> ContainersFactory::Stack(const Settings& settings) {
    return std::make_shared<StackContainer>(std::vector{&Container(settings)}, _database);
}
std::shared_ptr<StackContainer> ContainersFactory::SuperStack(const Settings& first, const Settings& second) {
    return std::make_shared<StackContainer>(std::vector{&Container(first), &Container(second)}, _database);
}
std::shared_ptr<CellContainer> ContainersFactory::MultyCell(const std::vector<Settings>& settings) {
    std::vector<IStorage*> storages;
    for (const Settings& each : settings) storages.push_back(&Container(each));
    return std::make_shared<CellContainer>(std::move(storages), _database);
}

void ContainersFactory::Save(app::PlayerJson& player) {
    if (!player.Containers) player.Containers.emplace();
    player.Containers->resize(_storages.size());
    auto saved = player.Containers->begin();
    for (auto& [uid, storage] : _storages) *saved++ = static_cast<Storage&>(*storage).Saved();
    player.UidEntries.clear(), player.Entries.emplace();
    for (auto& [uid, entry] : _entries) player.UidEntries.push_back(uid), player.Entries->push_back(entry);
    player.UidStringEntries.clear(), player.StringEntries.emplace();
    for (auto& [uid, entry] : _stringEntries)
        player.UidStringEntries.push_back(uid), player.StringEntries->push_back(entry);
}

void ContainersFactory::Load(const app::PlayerJson& player) {
    if (player.Containers) {
        for (const StorageJson& saved : *player.Containers) {
            std::vector<items::Cell>& cells = Container(saved.U, static_cast<int>(saved.C.size())).Cells();
            for (std::size_t i = 0; i < std::min(cells.size(), saved.C.size()); ++i) {
                const CellData& data = saved.C[i];
                cells[i].IsBlocked = data.B;
                cells[i].Set(_database.Get(data.U), data.Q, data.D, data.R, data.S);
                cells[i].ArtefactUnique = data.A, cells[i].BagUnique = data.G;
            }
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
    _removed.push_back(std::move(found->second));
    _storages.erase(found);
    return true;
}
void ContainersFactory::RemoveAllContainers() {
    for (auto& [uid, storage] : _storages) {
        for (items::Cell& cell : storage->Cells()) cell.Reset();
        _removed.push_back(std::move(storage));
    }
    _storages.clear();
    for (auto& entry : _entries) entry.second.Value = 0;
    for (auto& entry : _stringEntries) entry.second.Value.clear();
}

}  // namespace items

STAND_IN(items::Items)
STAND_IN(items::ContainersFactory)
