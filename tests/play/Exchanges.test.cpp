// Whatever a player moves about, and in whatever frame the game is killed: each thing is there once, as worn and as
// rare as before.

#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/items/actions/ActionWithItemsManager.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/backpack/SectionedBackpackManager.h"
#include "game/items/bags/BagWindowManager.h"
#include "game/items/cells/AbstractDragCell.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/loot/locks/LongUnlockManager.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/npc/trader/TraderPanelManager2.h"
#include "game/npc/trader/TraderServicesManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/stations/model/StationManager.h"
#include "game/world/places/MapLocationManager.h"
#include "tests/support/Restless.h"

#include <gtest/gtest.h>

#include <set>

using namespace items;

namespace shop {
class AdvancedShopMailPanelManager;
}

namespace {

using Things = std::map<std::string, int>;

struct Mover : Restless {
    explicit Mover(unsigned seed) : Restless(seed) {
        WaitForRaft();
        GoDown();
        Get<money::dublon::Add>().Fire(500, "test");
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
        Get<PlayerBackpacksManager>().SetExtendTo(3);
        Pass(2);
    }

    // All that there is of each thing, in his storages, in the crates here and in the mail.
    Things Owned() {
        Things all;
        const auto count = [&](const std::string& uid, int quantity, int durability, int rare, int artefact) {
            const Item& thing = *Get<Items>().Get(uid);
            if (quantity < 1 || thing.Kind == ThingClass::Perk || thing.Kind == ThingClass::Recipe) return;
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
                    ADD_FAILURE() << "two bags share what lies in them: " << Did;
            }
        };
        for (IStorage* each : Get<ContainersFactory>().GetAllSavedContainers()) look(*each);
        for (Container* each : Crates()) look(*each->ItemsToDrop);
        for (const shop::MailMessage& each : Get<shop::MailManager>().GetMessages())
            count(each.Item, each.Quantity, each.Durability, each.Rare, each.ArtefactUnique);
        for (const auto& coins : Get<app::PlayerManager>().GetPlayerJson()->Coins)
            all[coins.Key == "Soft" ? "SoftCoin" : coins.Key] += static_cast<int>(coins.Value);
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

    void Pass(int frames) { Frames(frames), kept = Owned(); }
    void Press(const std::string& button) {
        Did = button;
        if (IsOpen(button)) Tap(button, 0.05 * Any(4)), Pass(1);
    }

    void Open() {
        auto& windows = Get<ui::WindowsController>();
        auto backpackWith = [&](const char* panel) { windows.Window<BackpackManager, std::string>().Fire(panel); };
        const int window = Any(8);
        Did = "window " + std::to_string(window);
        if (window == 0) {
            backpackWith("InventoryInfoNEW");
        } else if (window == 1) {
            Get<stations::StationManager>().SetStationByName("ChestNormal", 0);
            backpackWith("ChestExtendable");
        } else if (window == 2) {
            loot::LongUnlockManager::LockUid = Any(2) ? "Workbench1" : "Warehouse1";
            windows.Window<SectionedBackpackManager, std::string>().Fire("LongUnlock");
        } else if (window == 3) {
            windows.Window<shop::AdvancedShopMailPanelManager>().Fire();
        } else if (window == 4) {
            const StackContainer& carried = Get<PlayerBackpacksManager>().GetLargeBackpack();
            if (Cell* bag = carried.GetFirstCellWithItem(Any(2) ? "FoodBag" : "OreBag"))
                Get<BagWindowManager>().Open(*bag);
        } else if (window == 5) {
            windows.Window<npc::TraderPanelManager2, std::string>().Fire(npc::TraderServicesManager::Tabs()[Any(4)]);
        } else if (const auto crates = GetWorld().FindAll<loot::DropContainerComponent>(); !crates.empty()) {
            loot::DropContainerComponent& crate = *crates[Any(crates.size())];
            Player().SetPosition(crate.GetTransform().PointToWorld({0, 1.2f, -1.7f}));
            Get<loot::DropContainerManager>().Open(crate);
        }
        Pass(1 + Any(20));
    }

    // Picks a thing somewhere, and drops it elsewhere, halves or uses it. Answers whether all must still be there.
    bool Move() {
        auto& selection = Get<SelectionManager>();
        const auto& player = Get<PlayerBackpacksManager>();
        std::vector<IStorage*> shown = Get<ContainersFactory>().GetAllSavedContainers();
        for (Container* each : Crates()) shown.push_back(each->ItemsToDrop.get());
        const auto bags = player.GetBags(), chests = player.GetChests(false);
        for (const auto* each : {&bags, &chests})
            if (*each) shown.push_back(&(*each)->Storage());
        shown.push_back(&player.GetLargeBackpack().Storage());
        std::erase_if(shown, [&](IStorage* each) { return !selection.IsRegistered(each->Uid()) || !each->Length(); });
        if (shown.empty()) return Open(), true;

        IStorage& from = *shown[Any(shown.size())];
        const int at = Any(from.Length());
        Cell& cell = from.At(at);
        if (!cell.Thing || !cell.Quantity) return true;
        Did = cell.Thing->Uid.Uid + " of " + from.Uid();
        selection.OnClick(at, from);
        if (!Any(6)) return Press("InventoryExtendable/Actions/Split"), true;
        if (!Any(8)) return Get<ActionWithItemsManager>().UseSelector(selection.Selected()), false;
        for (int tries = 0; tries < 6; ++tries) {
            IStorage& to = *shown[Any(shown.size())];
            const int onto = Any(to.Length());
            selection.OnClick(at, from);
            if (!selection.OnDrag(onto, to)) continue;
            Did += " onto " + std::to_string(onto) + " of " + to.Uid();
            break;
        }
        return true;
    }
    static constexpr const char* moving[] = {"DropContainer/Take",
                                             "Interface/Mail/Main/List/Content/MailRow/Take",
                                             "ModernLongUnlockPanel/Fill",
                                             "BagView/Take",
                                             "BagView/Put",
                                             "ChestExtendable/Take",
                                             "ChestExtendable/Put",
                                             "InventoryExtendable/Cells/Content/More/Buy",
                                             "RightPanel/TraderShop",
                                             "RightPanel/TraderBreak",
                                             "RightPanel/TraderRepair"};
    // Carries whatever shows to wherever it shows, by finger; another one may press something meanwhile.
    void Carry() {
        std::vector<AbstractDragCell*> cells = GetWorld().FindAll<AbstractDragCell>();
        std::erase_if(cells, [](auto* each) { return !each->Object().ActiveInScene(); });
        const auto filled = std::partition(cells.begin(), cells.end(), [](auto* each) { return each->Item(); });
        if (filled == cells.begin()) return Open();
        const engine::SceneObject& from = cells[Any(filled - cells.begin())]->Object();
        const engine::SceneObject& to = cells[Any(cells.size())]->Object();
        Did = "carry " + from.Parent()->Name() + "/" + from.Name() + " to " + to.Parent()->Name() + "/" + to.Name();
        Finger().Down(from), Pass(1 + Any(3));
        const engine::Vector2 a = engine::Finger::PlaceOf(from), b = engine::Finger::PlaceOf(to);
        for (const float share : {0.3f, 0.7f, 1.f}) {
            Finger().Move(a + (b - a) * share), Pass(Any(3));
            const char* button = moving[Any(std::size(moving))];
            if (!Any(12)) PressBack();
            if (!Any(4) && IsOpen(button)) Finger(1).Tap(At(button)), Did += std::string(", with ") + button;
        }
        Finger().Up(), Pass(1 + Any(20));
    }
    bool Step() {
        constexpr const char* spending[] = {"InventoryExtendable/Actions/Remove",
                                            "YesNoPopup/Main/Buttons/Yes",
                                            "InventoryExtendable/Actions/Use",
                                            "VideoOrDublonsExtendedPopup/Main/Inventory/Buttons/Buy",
                                            "TraderServices/Shop/Do",
                                            "TraderServices/Break/Do",
                                            "TraderServices/Identify/Zone/Identify",
                                            "TraderServices/Repair/Do"};
        const int what = Any(43);
        if (what < 2) return Open(), true;
        if (what < 13) return Press(moving[what - 2]), true;
        if (what < 21) return Press(spending[what - 13]), false;
        if (what < 22) return PressBack(), Pass(1 + Any(30)), true;
        if (what < 33) return Carry(), true;
        return Move();
    }
    void KillAndStart() {
        Kill(), Start(), Frames(1);
        using world::MapLocationManager;
        ASSERT_TRUE(Until([] { return MapLocationManager::IsPreLoaded && !MapLocationManager::IsLoading; }, 5));
        Frames(2);
    }

    Things kept;  // as the last frame left it
};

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
    constexpr int steps = 200, stepsAKill = 50;
    Mover game(1);
    for (int step = 0; step < steps && !testing::Test::HasFailure(); ++step) {
        const Things before = game.Owned();
        const bool isSame = game.Step();
        EXPECT_EQ("", isSame ? Difference(before, game.Owned()) : "") << step << ": " << game.Did;
        if (!game.Any(3)) game.Pass(1 + game.Any(3));
        if (game.Any(stepsAKill)) continue;
        const Things kept = game.kept;
        game.KillAndStart();
        EXPECT_EQ("", Difference(kept, game.Owned())) << step << ", killed after " << game.Did;
        game.Pass(1);
    }
}
