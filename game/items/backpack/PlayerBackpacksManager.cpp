#include "game/items/backpack/PlayerBackpacksManager.h"

#include "engine/container/Service.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/Snapshot.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/backpack/ExtendableBackpackSettings.h"
#include "game/items/chests/ChestsBackpack.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Ingredient.h"

#include <algorithm>

namespace items {
namespace {

const StorageSettings pockets{.Uid = "Backpack", .Size = 10, .Resizable = true}, belt{.Uid = "Belt", .Size = 4},
    equipment{.Uid = "Equipment", .Size = 4};
constexpr const char* worn = "selected.player.backpack";
constexpr const char* extended = "extend.is.done";
constexpr int largestBackpack = 15;

void OpenOnly(IStorage& storage, int cells) {
    storage.UnBlockTo(cells);
    storage.BlockTo(cells);
}

}  // namespace

PlayerBackpacksManager::PlayerBackpacksManager(ContainersFactory& factory, ExtendableBackpackSettings& settings,
                                               ChestsBackpack& chests, framework::IDataService& dataService,
                                               app::Snapshot& snapshot)
    : _factory(factory),
      _settings(settings),
      _chests(chests),
      _dataService(dataService),
      _backpack(factory.Stack(pockets)),
      _belt(factory.Stack(belt)),
      _equipment(factory.Stack(equipment)),
      _large("LargeBackpack", _backpack.Database()),
      _withBags("InventoryWithBags", _backpack.Database()),
      _forWork("ForWork", _backpack.Database()),
      _withChests("withChests", _backpack.Database()) {
    Init();
    snapshot.Listen(this, &PlayerBackpacksManager::OnSnapshot);
}

void PlayerBackpacksManager::Init() {
    for (const StorageSettings& each : {pockets, belt, equipment})
        if (IStorage& storage = _factory.Container(each); storage.Length() < each.Size) storage.Resize(each.Size);
    for (const BackpackVariants& each : _settings.Variants())
        OpenOnly(_factory.Container({.Uid = each.Uid, .Size = largestBackpack}), each.Size);
    _sizeExtend = 0;
    int size = std::max(_dataService.GetInt(extended, 0), 0);
    if (IStorage* extend = Extend())  // where something lies is open, should the number be damaged
        for (int i = size; i < extend->Length(); ++i)
            if (extend->At(i).Thing) size = i + 1;
    if (size) SetExtendTo(size);
}

// --- What he wears ---

IStorage* PlayerBackpacksManager::SelectedBackpack() const {
    const Item* item = WornBackpack().Thing;
    return item ? GetBackpack(item->Uid.Uid) : nullptr;
}
IStorage* PlayerBackpacksManager::GetBackpack(const std::string& item) const {
    const BackpackVariants* variant = _settings.Find(item);
    return variant ? _factory.GetSavedContainer(variant->Uid) : nullptr;
}
int PlayerBackpacksManager::GetSizeBackpackForItem(const std::string& item) const {
    return _settings.GetSizeBackpackForItem(item);
}
int PlayerBackpacksManager::GetQuantity(IStorage* storage) {
    if (!storage) return 0;
    const CellRange cells = storage->Cells();
    return static_cast<int>(
        std::count_if(cells.begin(), cells.end(), [](Cell& cell) { return cell.Thing != nullptr; }));
}
void PlayerBackpacksManager::TransferItemsFromCurrentToBackpack(const std::string& item) {
    IStorage *from = SelectedBackpack(), *to = GetBackpack(item);
    if (!from || !to || from == to) return;
    for (Cell& cell : from->Cells()) {
        const CellRange free = to->Cells();
        const auto place = std::find_if(free.begin(), free.end(), [](Cell& each) { return each.IsEmpty(); });
        if (!cell.Thing || place == free.end()) continue;
        static_cast<CellContent&>(*place) = cell;
        cell.Reset();
    }
}
// Others read in the save which backpack he wears; here the belt tells it.
void PlayerBackpacksManager::OnSnapshot() {
    const std::string item = SelectedBackpack() ? WornBackpack().Thing->Uid.Uid : "";
    if (item != _dataService.GetString(worn)) _dataService.SetString(worn, item);
}

// --- The extension ---

IStorage* PlayerBackpacksManager::Extend() const { return _factory.GetSavedContainer("Extend"); }
void PlayerBackpacksManager::SetExtendTo(int size) {
    const int most = _settings.ExtendStorageMaxSize;
    IStorage& storage = _factory.Container({.Uid = "Extend", .Size = most, .Resizable = true});
    if (storage.Length() < most) storage.Resize(most);
    _sizeExtend = std::clamp(size, 0, storage.Length());
    OpenOnly(storage, _sizeExtend);
    if (_sizeExtend == _dataService.GetInt(extended, 0)) return;
    _dataService.SetInt(extended, _sizeExtend);
    _dataService.Save();
}

// --- Views ---

const StackContainer& PlayerBackpacksManager::Joined::Show(const std::vector<IStorage*>& containers) {
    if (storage.Containers() != containers) storage.Set(containers);
    return view;
}
std::vector<IStorage*> PlayerBackpacksManager::Carried() const {
    std::vector<IStorage*> all{&GetBackpackStorage()};
    if (IStorage* extend = _sizeExtend > 0 ? Extend() : nullptr) all.push_back(extend);
    if (IStorage* backpack = SelectedBackpack()) all.push_back(backpack);
    return all;
}
const StackContainer& PlayerBackpacksManager::GetLargeBackpack() const { return _large.Show(Carried()); }
std::vector<IStorage*> PlayerBackpacksManager::CarriedWithBags() const {
    std::vector<IStorage*> all = Carried();
    for (Cell& cell : GetLargeBackpack().Cells())
        if (IStorage* bag = _factory.GetBag(cell)) all.push_back(bag);
    return all;
}
const StackContainer& PlayerBackpacksManager::GetInventoryWithBags() const { return _withBags.Show(CarriedWithBags()); }
const StackContainer& PlayerBackpacksManager::GetForWork() const {
    std::vector<IStorage*> all = CarriedWithBags();
    all.push_back(&GetBeltStorage());
    return _forWork.Show(all);
}
const StackContainer& PlayerBackpacksManager::GetInventoryWithChests() const {
    std::vector<IStorage*> all = CarriedWithBags();
    for (IStorage* chest : _chests.GetAllChests(true)) all.push_back(chest);
    return _withChests.Show(all);
}
std::optional<StackContainer> PlayerBackpacksManager::All(const char* uid,
                                                          const std::vector<IStorage*>& containers) const {
    if (containers.empty()) return {};
    return _factory.SuperStack(uid, containers);
}
std::optional<StackContainer> PlayerBackpacksManager::GetChests(bool withWarehouse) const {
    return All("chests", _chests.GetAllChests(withWarehouse));
}
bool PlayerBackpacksManager::HasMoreInChests(const std::vector<Ingredient>& needs) const {
    const StackContainer& carried = GetForWork();
    const auto chests = GetChests(true);
    return chests && std::ranges::any_of(needs, [&](const Ingredient& each) {
               return carried.Count(each.Thing) < each.Amount && chests->Count(each.Thing) > 0;
           });
}
// Only what he carries is taken: where his chests hold more, he is told. In his first hour nothing is offered yet.
const char* PlayerBackpacksManager::LackText(const std::vector<Ingredient>& needs) const {
    if (HasMoreInChests(needs)) return "Station.InChests";
    const bool isOffered = !app::BlockMechanicsService::IsBlocked(app::EMechanic::ThingOffers);
    return isOffered ? "Craft.PayRest" : "Station.LacksThings";
}
std::optional<StackContainer> PlayerBackpacksManager::GetWarehouse() const {
    IStorage* storage = _chests.GetWarehouse();
    return storage ? std::optional(_factory.Stack(*storage)) : std::nullopt;
}
std::optional<StackContainer> PlayerBackpacksManager::GetBags() const {
    std::vector<IStorage*> bags;  // what lies in a bag that was lost with its crate is nobody's
    for (IStorage* storage : _factory.GetAllSavedContainers())
        for (const Cell& cell : storage->Cells())
            if (IStorage* bag = _factory.GetBag(cell)) bags.push_back(bag);
    return All("AllBags", bags);
}
SubContainer PlayerBackpacksManager::GetInventory() const {
    IStorage& storage = GetLargeBackpack().Storage();
    int end = storage.Length();
    while (end > 0 && storage.At(end - 1).IsBlocked()) --end;
    return _factory.Sub(storage, 0, end);
}

}  // namespace items

SERVICE(items::PlayerBackpacksManager)
