// Whatever a player moves about, and in whatever frame the game is killed: each thing is there once, as worn and as
// rare as before.

#include "game/items/actions/ActionWithItemsManager.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/backpack/SectionedBackpackManager.h"
#include "game/items/bags/BagWindowManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/loot/locks/LongUnlockManager.h"
#include "game/offers/dublons/DublonSignals.h"
#include "game/player/record/PlayerManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/stations/model/StationManager.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <random>

using namespace items;

namespace shop {
class AdvancedShopMailPanelManager;
}

namespace {

using Things = std::map<std::string, int>;

struct Mover : AfterStory {
    explicit Mover(unsigned seed) : random(seed) {
        WaitForRaft();
        GoDown();
        Get<offers::dublon::Add>().Fire(500, "test");
        for (const char* uid :
             {"StartBackpack", "BigBackpack", "CoolBackpack", "FoodBag", "OreBag",  "FoodBag", "Sabre",
              "NomadHat",      "HideHat",     "Bow",          "BigAxe",  "Bandage", "Stew",    "Log",
              "Stone",         "CopperOre",   "Clay",         "Rope",    "Plank",   "Meat",    "Bottle",
              "HideShirt",     "PickAxe",     "Key",          "Scrap",   "Coal"}) {
            const Item& thing = *Get<Items>().Get(std::string(uid));
            const bool isFind = thing.Kind == ThingClass::Weapon || thing.Kind == ThingClass::Hat;
            AddItemData data{.Items = {uid, thing.Stackable() ? thing.StackSize * 2 / 3 : 1, thing.Durability * 2 / 3,
                                       isFind ? 2 : 0},
                             .IfNotEnoughPlaceThenSendToMail = true,
                             .NoMessageAboutMail = true};
            Get<app::AddItemGroup>().Fire(data);
        }
        Pass(2);
    }

    // All that there is of each thing, in his storages, in the crates here and in the mail.
    Things Owned() {
        Things all;
        const auto count = [&](const std::string& uid, int quantity, int durability, int rare, int artefact) {
            const Item& thing = *Get<Items>().Get(uid);
            if (quantity < 1) return;
            all[thing.Stackable() ? uid
                                  : uid + " " + std::to_string(durability ? durability : thing.Durability) + "/" +
                                        std::to_string(rare) + "/" + std::to_string(artefact)] += quantity;
        };
        std::set<std::string> bags;
        const auto look = [&](IStorage& storage) {
            for (const Cell& cell : storage.Cells()) {
                if (!cell.Thing) continue;
                count(cell.Thing->Uid.Uid, cell.Quantity, cell.Durability, cell.Rare, cell.ArtefactUnique);
                if (cell.BagUnique && !bags.insert(ContainersFactory::BagUid(cell.Thing->Uid, cell.BagUnique)).second)
                    ADD_FAILURE() << "two bags share what lies in them: " << last;
            }
        };
        for (IStorage* each : Get<ContainersFactory>().GetAllSavedContainers()) look(*each);
        for (Container* each : Crates()) look(*each->ItemsToDrop);
        for (const shop::MailMessage& each : Get<shop::MailManager>().GetMessages())
            count(each.Item, each.Quantity, each.Durability, each.Rare, each.ArtefactUnique);
        return all;
    }
    using Container = loot::Container;
    std::vector<Container*> Crates() {
        std::vector<Container*> all;
        for (auto* each : GetWorld().FindAll<loot::DropContainerComponent>())
            if (auto& manager = Get<loot::DropContainerManager>(); manager.Holds(each->Object()))
                all.push_back(manager.CreateContainer(*each));
        return all;
    }

    int Any(std::size_t count) { return static_cast<int>(random() % count); }
    void Pass(int frames) { Frames(frames), kept = Owned(); }
    void Press(const std::string& button) {
        last = button;
        if (IsOpen(button)) Tap(button, 0.05 * Any(4)), Pass(1);
    }

    // Answers whether nothing may have gone or come.
    bool Open() {
        auto& windows = Get<ui::WindowsController>();
        const int window = Any(6);
        last = "opened " + std::to_string(window);
        if (window == 0) windows.Window<BackpackManager, std::string>().Fire("InventoryInfoNEW");
        if (window == 1) {
            Get<stations::StationManager>().SetStationByName("ChestNormal", 0);
            windows.Window<BackpackManager, std::string>().Fire("ChestExtendable");
        }
        if (window == 2) {
            loot::LongUnlockManager::LockUid = Any(2) ? "Workbench1" : "Warehouse1";
            windows.Window<SectionedBackpackManager, std::string>().Fire("LongUnlock");
        }
        if (window == 3) windows.Window<shop::AdvancedShopMailPanelManager>().Fire();
        if (window == 4)
            for (Cell& cell : Get<PlayerBackpacksManager>().GetLargeBackpack().Cells())
                if (cell.Thing && cell.Thing->Kind == ThingClass::Bag && Any(2)) {
                    Get<BagWindowManager>().Open(cell);
                    break;
                }
        if (window == 5) {
            const auto crates = GetWorld().FindAll<loot::DropContainerComponent>();
            if (!crates.empty()) OpenCrate(*crates[Any(crates.size())]);
        }
        Pass(1 + Any(20));
        return true;
    }
    void OpenCrate(loot::DropContainerComponent& crate);

    bool Drag() {
        auto& selection = Get<SelectionManager>();
        std::vector<IStorage*> shown;
        const auto add = [&](IStorage* storage) {
            if (storage && selection.IsRegistered(storage->Uid())) shown.push_back(storage);
        };
        for (IStorage* each : Get<ContainersFactory>().GetAllSavedContainers()) add(each);
        for (Container* each : Crates()) add(each->ItemsToDrop.get());
        const auto& player = Get<PlayerBackpacksManager>();
        const auto bags = player.GetBags(), chests = player.GetChests(false);
        for (const auto* each : {&bags, &chests}) add(*each ? &(*each)->Storage() : nullptr);
        add(&player.GetLargeBackpack().Storage());
        if (shown.empty()) return Open();

        IStorage &from = *shown[Any(shown.size())], &to = *shown[Any(shown.size())];
        std::vector<int> filled;
        for (int i = 0; i < from.Length(); ++i)
            if (from.At(i).Thing && from.At(i).Quantity) filled.push_back(i);
        if (filled.empty()) return true;
        const int at = filled[Any(filled.size())], onto = Any(to.Length());
        const auto tell = [](IStorage& storage, int cell) {
            const Item* thing = storage.At(cell).Thing;
            return storage.Uid() + "." + std::to_string(cell) + (thing ? " (" + thing->Uid.Uid + ")" : "");
        };
        last = tell(from, at) + " -> " + tell(to, onto);
        selection.OnClick(at, from);
        if (Any(6) == 0) return Press("InventoryExtendable/Actions/Split"), true;
        if (Any(8) == 0) return Use();
        selection.OnDrag(onto, to);
        return true;
    }
    bool Use() {
        Cell* cell = Get<SelectionManager>().Selected();
        if (!cell || !cell->Thing) return true;
        last = "used " + last;
        Get<ActionWithItemsManager>().UseSelector(cell);
        return false;
    }

    bool Step() {
        switch (Any(16)) {
            case 0:
                return Open();
            case 1:
                return Press("DropContainer/Take"), true;
            case 2:
                return Press("Mail/Main/List/Content/MailRow"), true;
            case 3: {
                constexpr const char* buttons[] = {"ModernLongUnlockPanel/Fill", "BagView/Take", "BagView/Put",
                                                   "ChestExtendable/Take", "ChestExtendable/Put"};
                return Press(buttons[Any(std::size(buttons))]), true;
            }
            case 4:
                return Press("InventoryExtendable/Cells/Content/More/Buy"), true;
            default:
                return Drag();
        }
    }
    void KillAndStart() {
        Kill(), Start(), Frames(1);
        ASSERT_TRUE(
            Until([] { return world::MapLocationManager::IsPreLoaded && !world::MapLocationManager::IsLoading; }, 5));
        Frames(2);
    }

    std::mt19937 random;
    std::string last;
    Things kept;  // as the last frame left it
};

void Mover::OpenCrate(loot::DropContainerComponent& crate) { Get<loot::DropContainerManager>().Open(crate); }

// What is there and wasn't, and what was there and isn't.
std::string Difference(const Things& before, const Things& after) {
    std::string told;
    Things difference = after;
    for (const auto& [uid, count] : before) difference[uid] -= count;
    for (const auto& [uid, count] : difference)
        if (count) told += uid + ": " + std::to_string(count) + "; ";
    return told;
}

}  // namespace

TEST(Exchanges, LoseAndDoubleNothingWheneverTheGameIsKilled) {
    const auto number = [](const char* name, int usual) {
        return std::getenv(name) ? std::atoi(std::getenv(name)) : usual;
    };
    const int first = number("SEED", 1), steps = number("STEPS", 400);
    Mover game(first);
    for (int step = 0; step < steps && !testing::Test::HasFailure(); ++step) {
        const Things before = game.Owned();
        const bool isSame = game.Step();
        EXPECT_EQ("", isSame ? Difference(before, game.Owned()) : "") << step << ": " << game.last;
        if (game.Any(3) == 0) game.Pass(1 + game.Any(3));
        if (game.Any(25)) continue;
        const Things kept = game.kept;
        game.KillAndStart();
        EXPECT_EQ("", Difference(kept, game.Owned())) << step << ", killed after " << game.last;
        game.Pass(1);
    }
}
