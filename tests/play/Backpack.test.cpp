// What a player owns, by touches: worn, eaten, halved, thrown away, found, stored; and a kill loses none of it.

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/render/Window.h"
#include "engine/scene/Transform.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/items/artefacts/IPlayerParameters.h"
#include "game/items/backpack/BackpackInfoManager.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/items/backpack/NotEnoughSpacePopupManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/backpack/SectionedInventoryManager.h"
#include "game/items/bags/BagsManager.h"
#include "game/items/cells/AbstractDragCell.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/items/repair/RepairManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/hud/HudSignals.h"
#include "game/player/hud/ItemAdd.h"
#include "game/stations/model/Station.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Owner : AfterStory {
    Owner() { WaitForRaft(); }
    items::PlayerBackpacksManager& Things() { return Get<items::PlayerBackpacksManager>(); }
    items::Cell& Belt(int index) { return Things().GetBeltStorage().At(index); }
    items::Cell& Clothes(int index) { return Things().GetEquipmentStorage().At(index); }
    items::Cell& Pocket(int index) { return Things().GetBackpackStorage().At(index); }

    void Open() {
        Finger().Tap(At("UIControll/Backpack"));
        Seconds(0.6);
        ASSERT_TRUE(IsOpen("Backpack/Main"));
    }
    void Tap(const SceneObject& element) { Finger().Tap(element), Seconds(0.25); }
    void Tap(std::string_view path) { Tap(At(path)); }

    // The widget of a cell, in the grid that is called so.
    SceneObject& In(const char* grid, int index) { return *At(grid).Children().at(index); }
    static constexpr const char *Pockets = "InventoryExtendable/Cells/Content/Pockets",
                                *Worn = "InventoryExtendable/Cells/Content/Worn", *Hands = "Character/Belt",
                                *Wardrobe = "Character/Clothes";
    SceneObject& Show(const std::string& uid) {  // where it lies in the pockets
        for (int i = 0; i < Things().GetBackpackStorage().Length(); ++i)
            if (Pocket(i).Contains(uid)) return In(Pockets, i);
        throw std::out_of_range(uid);
    }
    void Drag(const SceneObject& from, const SceneObject& to) {
        Finger().Down(from), Frames(3);
        const Vector2 a = Finger::PlaceOf(from), b = Finger::PlaceOf(to);
        for (const float share : {0.3f, 0.7f, 1.f}) Finger().Move(a + (b - a) * share), Frames(2);
        Finger().Up(), Seconds(0.3);
    }

    void KillAndCompare(const char* where) {
        SCOPED_TRACE(where);
        Frames(2);
        const auto before = Everything();
        Restart();
        EXPECT_EQ(before, Everything());
    }
};

}  // namespace

TEST(Backpack, IsWornEatenHalvedAndThrownAwayByFinger) {
    Owner game;
    for (const char* uid : {"BigAxe", "NomadHat", "Stew"}) game.Give(uid);
    game.Open();
    game.Screenshot("backpack");
    EXPECT_EQ("InventoryInfoNEW", *items::BackpackManager::CurrentPanel);
    EXPECT_EQ("Backpack_Stew", game.Show("Stew").Get<ui::InteractableComponent>()->ComponentUid());

    // The ghost follows the finger at once; what is refused flies back, and is heard.
    auto sounds = game.Hear<framework::PlaySoundSignal>();
    game.Finger().Down(game.Show("NomadHat")), game.Frames(3);
    game.Finger().Move(game.In(game.Wardrobe, 3)), game.Frames(3);
    game.Screenshot("backpack-dragged");
    EXPECT_NEAR(Finger::PlaceOf(game.In(game.Wardrobe, 3)).x, Finger::PlaceOf(game.At("Drag_Cell")).x, 2);
    game.Finger().Up(), game.Seconds(0.3);
    EXPECT_FALSE(game.Clothes(3).Thing) << "a hat is for the head";
    EXPECT_EQ("drag_refused", std::get<0>(sounds->back()));
    game.Drag(game.Show("NomadHat"), game.In(game.Wardrobe, 0));
    EXPECT_TRUE(game.Clothes(0).Contains("NomadHat"));
    EXPECT_EQ("drag_to_character", std::get<0>(sounds->back()));
    game.Finger().Down(game.Show("BigAxe")), game.Frames(3);
    game.Finger().Move(game.In(game.Hands, 1)), game.Frames(3);
    game.Finger(1).Down(game.Show("Log")), game.Frames(3);
    game.Finger(1).MoveBy({0, -60}), game.Frames(3);
    EXPECT_NEAR(Finger::PlaceOf(game.In(game.Hands, 1)).x, Finger::PlaceOf(game.At("Drag_Cell")).x, 2)
        << "a second thing stays where it is";
    game.Finger().Up(), game.Seconds(0.3);
    EXPECT_TRUE(game.Belt(1).Contains("BigAxe")) << "whatever the other finger has picked";
    game.Finger(1).Up();
    game.KillAndCompare("worn");
    EXPECT_TRUE(game.Belt(1).Contains("BigAxe"));

    game.Open();
    game.Drag(game.In(game.Hands, 1), game.Show("Log"));
    EXPECT_TRUE(game.Belt(1).Contains("BigAxe")) << "wood isn't held";
    game.Tap(game.Show("Bottle"));
    game.Screenshot("backpack-picked");
    EXPECT_EQ("DRINK", game.At("InventoryExtendable/Actions/Use/On/Text").Get<Text>()->GetText());
    const int bottles = game.Everything()["Bottle"], logs = game.Everything()["Log"];
    game.Tap("InventoryExtendable/Actions/Use");
    EXPECT_EQ(bottles - 1, game.Everything()["Bottle"]);

    game.Tap(game.Show("Log"));
    game.Tap("InventoryExtendable/Actions/Split");
    int stacks = 0;
    for (const items::Cell& cell : game.Things().GetBackpackStorage().Cells()) stacks += cell.Contains("Log");
    EXPECT_EQ(2, stacks);
    EXPECT_EQ(logs, game.Everything()["Log"]);

    game.Belt(1).Reset();
    game.Belt(1).Put(*game.Get<items::Items>().Get("Bandage"), 5);
    game.Tap(game.In(game.Hands, 1));
    game.Tap("InventoryExtendable/Actions/Split");
    EXPECT_EQ(3, game.Belt(1).Quantity);
    EXPECT_EQ(2, game.Has("Bandage"));
    for (const bool isHurt : {false, true}) {  // it would be lost on who is whole
        game.Get<player::IHealth>().Change(isHurt ? -10 : 1000, "test"), game.Frames(2);
        EXPECT_EQ(isHurt, game.At("InventoryExtendable/Actions/Use/On").Active());
    }

    game.Tap(game.Show("Stew"));
    game.Tap("InventoryExtendable/Actions/Remove");
    game.Seconds(0.5);
    game.Screenshot("backpack-remove");
    game.Tap("YesNoPopup/Main/Buttons/Yes");
    game.Seconds(0.5);
    EXPECT_EQ(0, game.Everything()["Stew"]);
    game.KillAndCompare("thrown away");

    game.Open();
    game.Tap("Backpack/Main/Close");
    game.Seconds(0.5);
    EXPECT_EQ("", *items::BackpackManager::CurrentPanel);
    EXPECT_FALSE(game.IsOpen("Backpack/Main"));
}

TEST(Backpack, APickedThingGoesToTheFramedPlaceThatHeClicks) {
    Owner game;
    game.Give("Bandage", 2), game.Give("NomadHat");
    game.Open();
    game.Tap(game.Show("Bandage")), game.Tap(game.In(game.Hands, 1));
    EXPECT_TRUE(game.Belt(1).Contains("Bandage"));
    game.Tap(game.Show("NomadHat")), game.Tap(game.In(game.Wardrobe, 3));
    EXPECT_FALSE(game.Clothes(3).Thing);
    game.Tap(game.Show("NomadHat")), game.Tap(game.In(game.Wardrobe, 0));
    EXPECT_TRUE(game.Clothes(0).Contains("NomadHat"));
    game.Tap(game.In(game.Hands, 1)), game.Tap(game.In(game.Wardrobe, 1));
    EXPECT_TRUE(game.Belt(1).Contains("Bandage")) << "it isn't worn there";
}

TEST(Backpack, IsChangedForABiggerOneWithAllThatLiesInIt) {
    Owner game;
    game.Give("StartBackpack"), game.Give("BigBackpack");
    game.Open();
    EXPECT_TRUE(game.Belt(2).Contains("BigBackpack")) << "worn at once";
    game.Screenshot("backpack-big");
    game.Drag(game.Show("StartBackpack"), game.In(game.Hands, 2));
    ASSERT_TRUE(game.Belt(2).Contains("StartBackpack"));
    game.Drag(game.Show("Log"), game.In(game.Worn, 1));
    EXPECT_TRUE(game.Things().SelectedBackpack()->At(1).Contains("Log"));
    game.Drag(game.In(game.Hands, 2), game.In(game.Pockets, 9));
    EXPECT_TRUE(game.Belt(2).Contains("StartBackpack")) << "a full one stays on";
    game.Screenshot("backpack-full");
    game.Tap("Backpack/Main/Carried");  // the hint goes
    const auto before = game.Everything();
    game.Drag(game.Show("BigBackpack"), game.In(game.Hands, 2));
    EXPECT_TRUE(game.Belt(2).Contains("BigBackpack"));
    EXPECT_TRUE(game.Things().SelectedBackpack()->Find("Log")) << "its things come along";
    EXPECT_EQ(before, game.Everything());
    game.KillAndCompare("changed");
}

TEST(Backpack, TellsWhatComesInWhileItIsOpen) {
    Owner game;
    const auto where = [&] { return game.At("Splash").GetTransform().Parent()->Object().Name(); };
    const std::string before = where();
    game.Open();
    EXPECT_EQ("Backpack", where());
    game.Get<app::ScreenMessage>().Fire({.Icon = "Log", .Name = "Log"});
    game.Seconds(0.7);
    game.Screenshot("backpack-news");
    game.Give("Floatstone");
    game.Frames(3);
    EXPECT_TRUE(game.Show("Floatstone").GetBelow<items::AbstractDragCell>()->HasItem()) << "before he touches anything";
    game.Get<ui::WindowsController>().CloseAllWindows();
    game.Seconds(0.6);
    EXPECT_EQ(before, where());
}

// What finds no room on the screen is reached with a thing in hand, too.
TEST(Backpack, RollsOnUnderAThingThatIsHeldAtItsEdge) {
    Owner game;
    game.Give("BigBackpack");
    game.Open();
    SceneObject& last = game.In("InventoryExtendable/Cells/Content/Extension", 0);
    game.Things().SetExtendTo(1);
    game.Finger().Down(game.Show("Log")), game.Frames(3);
    game.Finger().Move({300, 400}), game.Frames(3);
    game.Finger().Move({300, 150}), game.Seconds(1.5);  // above the buttons
    game.Screenshot("backpack-rolled");
    game.Finger().Move(last), game.Frames(3);
    game.Finger().Up(), game.Seconds(0.3);
    EXPECT_TRUE(game.Things().Extend()->At(0).Contains("Log"));
}

TEST(Backpack, GrowsForDublons) {
    Owner game;
    game.Get<money::dublon::Add>().Fire(100, "test");
    game.Open();
    game.Tap("InventoryExtendable/Cells/Content/More/Buy");
    game.Seconds(0.5);
    game.Tap("YesNoPopup/Main/Buttons/Yes");
    game.Seconds(0.5);
    EXPECT_EQ(12, game.Things().GetBackpackStorage().Length());
    game.Tap(game.In("InventoryExtendable/Cells/Content/Extension", 0));
    game.Seconds(0.5);
    game.Screenshot("backpack-cell");
    game.Tap("VideoOrDublonsExtendedPopup/Main/Inventory/Buttons/Buy");
    game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("VideoOrDublonsExtendedPopup"));
    EXPECT_TRUE(game.IsOpen("Backpack/Main"));
    EXPECT_EQ(1, game.Things().SizeExtend());
    game.Screenshot("backpack-grown");
    game.Tap(game.In("InventoryExtendable/Cells/Content/Extension", 1));
    game.Seconds(0.5);
    for (int video = 0; video < 3; ++video) {
        EXPECT_EQ(1, game.Things().SizeExtend()) << video;
        static_cast<Play&>(game).Tap("VideoOrDublonsExtendedPopup/Main/Inventory/Buttons/Video", 6);
    }
    EXPECT_EQ(2, game.Things().SizeExtend());
    game.KillAndCompare("grown");
    EXPECT_EQ(12, game.Things().GetBackpackStorage().Length());
    EXPECT_EQ(2, game.Things().SizeExtend());
}

TEST(Backpack, HoldsBagsThatOpenBesideIt) {
    Owner game;
    game.Give("FoodBag");
    game.Open();
    game.Tap(game.Show("FoodBag"));
    game.Tap("InventoryExtendable/Actions/Use");
    game.Seconds(0.5);
    game.Screenshot("backpack-bag");
    ASSERT_TRUE(game.IsOpen("BagView"));
    const auto before = game.Everything();
    game.Tap("BagView/Put");
    game.Screenshot("backpack-bag-full");
    EXPECT_THROW(game.Show("Meat"), std::out_of_range);
    game.Drag(game.Show("Log"), game.In("BagView/Cells/Content/Grid", 4));
    EXPECT_TRUE(game.Show("Log").Active()) << "it takes food only";
    game.KillAndCompare("in the bag");

    game.Open();
    game.Tap(game.Show("FoodBag"));
    EXPECT_FALSE(game.At("InventoryExtendable/Actions/Remove/On").Active()) << "it isn't empty";
    game.Tap("InventoryExtendable/Actions/Use");
    game.Seconds(0.5);
    game.Drag(game.In("BagView/Cells/Content/Grid", 0), game.Show("FoodBag"));
    game.Tap("BagView/Take");
    EXPECT_TRUE(game.Show("Meat").Active());
    EXPECT_EQ(before, game.Everything());
    game.Tap("BagView/Back");
    game.Seconds(0.5);
    EXPECT_TRUE(game.IsOpen("Character"));

    game.Tap(game.Show("FoodBag"));
    game.Tap("InventoryExtendable/Actions/Use");
    game.Seconds(0.5);
    game.Tap(game.Show("FoodBag"));
    game.Tap("InventoryExtendable/Actions/Remove");
    game.Seconds(0.5);
    game.Tap("YesNoPopup/Main/Buttons/Yes");
    game.Seconds(0.7);
    EXPECT_EQ(0, game.Everything()["FoodBag"]);
    EXPECT_FALSE(game.IsOpen("BagView")) << "what is put there would be lost";
    EXPECT_TRUE(game.IsOpen("Character"));
    game.Tap(game.Show("Log"));
    EXPECT_TRUE(game.At("InventoryExtendable/Actions/Split/On").Active());
}

TEST(Backpack, ABagTakesMedicineFromTheQuickSlot) {
    Owner game;
    game.Give("FoodBag");
    game.Belt(1).Reset(), game.Belt(1).Put(*game.Get<items::Items>().Get("Bandage"), 3);
    game.Things().GetBeltStorage().Fire();
    game.Open();
    const auto before = game.Everything();
    game.Drag(game.In(Owner::Hands, 1), game.Show("FoodBag"));
    EXPECT_FALSE(game.Belt(1).Thing);
    EXPECT_EQ(before, game.Everything());
}

TEST(Backpack, TakesWhatWasFoundByFingerAndAllAtOnce) {
    Owner game;
    std::vector<items::ItemForAdd> found(6);
    for (int i = 0; const char* uid : {"Stone", "NomadHat", "WoodenSpear", "SoftCoin", "HideHat", "Clay"})
        found[i].Uid = uid, found[i++].Quantity = 1;
    found[0].Quantity = 7, found[3].Quantity = 25;
    found[4].Rare = 2, found[4].ArtefactUnique = 3;
    auto open = [&] {
        auto& containers = game.Get<loot::DropContainerManager>();
        auto& crate = game.At("Raft").AddChild("Crate");
        containers.CreateContainer(crate, {.Uid = "Crate", .Name = "ChestNormal.Name"}, &found);
        containers.Open(crate, "Crate");
        game.Seconds(0.6);
    };
    const auto keep = [&] {  // as a place does
        game.Frames(2);
        found = game.Get<loot::DropContainerManager>().Current()->GetItemsFromStorage().Items;
    };
    const char* grid = "DropContainer/Cells/Content/Grid";
    open();
    game.Screenshot("loot");
    EXPECT_TRUE(game.IsOpen("DropContainer/Shop"));
    auto before = game.Everything();
    before["Stone"] += 7;
    game.Drag(game.In(grid, 0), game.In(game.Pockets, 8));
    EXPECT_TRUE(game.Pocket(8).Contains("Stone"));
    EXPECT_EQ(before, game.Everything());
    auto coins = game.Hear<money::CoinsAdd>();
    game.Drag(game.In(grid, 3), game.In(game.Pockets, 9));
    ASSERT_EQ(1u, coins->size());
    EXPECT_EQ(25, std::get<0>(coins->back()).Quantity);
    keep();
    game.KillAndCompare("in the middle of it");

    open();
    for (int i = 0; i < 10; ++i)
        if (game.Pocket(i).IsEmpty()) game.Pocket(i).Put(*game.Get<items::Items>().Get("Log"), 20);
    game.Pocket(9).Reset();
    game.Tap("DropContainer/Take");
    game.Screenshot("loot-no-room");
    EXPECT_TRUE(game.Belt(0).Contains("WoodenSpear")) << "held at once";
    EXPECT_TRUE(game.Clothes(0).Contains("NomadHat"));
    EXPECT_TRUE(game.Pocket(9).Contains("HideHat"));
    EXPECT_TRUE(game.IsOpen("DropContainer")) << "one thing finds no room";
    EXPECT_EQ(1, game.At("DropContainer/Full").Get<Group>()->Alpha()) << "and he is told so";
    keep();
    ASSERT_EQ(1u, found.size());
    EXPECT_EQ("Clay", found[0].Uid);
    game.KillAndCompare("without room");
    game.Pocket(8).Reset();
    open();
    game.Tap("DropContainer/Take");
    game.PressBack();  // he meant the window that has just closed itself
    EXPECT_FALSE(game.IsOpen("DropContainer"));
    EXPECT_FALSE(game.IsOpen("ExitFromGame"));
}

TEST(Backpack, FillsAndEmptiesChests) {
    Owner game;
    game.Get<money::dublon::Add>().Fire(100, "test");
    const stations::Station model{.Uid = "ChestNormal", .Kind = "ChestExtendable"};
    stations::StationInstance chest("Chest1", model);
    chest.StorageInput = &game.Get<items::ContainersFactory>().Container("InputChest1", 10);
    game.Get<stations::StationManager>().Current = &chest;
    game.Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("ChestExtendable");
    game.Seconds(0.6);
    const auto before = game.Everything();
    game.Tap("ChestExtendable/Put");
    game.Screenshot("chest");
    EXPECT_EQ(0, items::PlayerBackpacksManager::GetQuantity(&game.Things().GetBackpackStorage()));
    EXPECT_EQ(before, game.Everything());
    game.Tap(game.In("ChestExtendable/Cells/Content/Grid", 10));
    game.Seconds(0.5);
    game.Tap("VideoOrDublonsExtendedPopup/Main/Inventory/Buttons/Buy");
    game.Seconds(0.5);
    EXPECT_EQ(15, chest.StorageInput->CountUnblocked());
    game.KillAndCompare("in the chest");
}

TEST(Backpack, AChestTellsWhatItGivesAndTakes) {
    Owner game;
    const stations::Station model{.Uid = "ChestNormal", .Kind = "ChestExtendable"};
    std::vector<std::unique_ptr<stations::StationInstance>> chests;
    for (const char* uid : {"Chest1", "Chest2"}) {
        auto& chest = *chests.emplace_back(std::make_unique<stations::StationInstance>(uid, model));
        chest.StorageInput = &game.Get<items::ContainersFactory>().Container(std::string("Input") + uid, 10);
    }
    const auto open = [&](int number) -> items::IStorage& {
        game.Get<ui::WindowsController>().CloseAllWindows();
        game.Seconds(0.6);
        game.Get<stations::StationManager>().Current = chests[number].get();
        game.Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("ChestExtendable");
        game.Seconds(0.6);
        return *chests[number]->StorageInput;
    };
    const char* grid = "ChestExtendable/Cells/Content/Grid";
    const auto put = [&](items::Cell& cell, const char* uid, int count = 1) {
        cell.Put(*game.Get<items::Items>().Get(uid), count);
    };
    auto sounds = game.Hear<framework::PlaySoundSignal>();
    auto refreshed = game.Hear<app::ItemsRefresh>();

    put(chests[0]->StorageInput->At(4), "Stew", 2), put(chests[0]->StorageInput->At(0), "StartBackpack");
    items::IStorage& first = open(0);
    game.Tap(game.In(grid, 0));
    game.Tap("InventoryExtendable/Actions/Use");
    EXPECT_TRUE(game.Belt(2).Contains("StartBackpack")) << "it makes room for itself";
    game.Drag(game.Show("Log"), game.In(grid, 1));
    EXPECT_TRUE(first.At(1).Contains("Log"));
    EXPECT_EQ("drag_to_inventory", std::get<0>(sounds->back()));

    open(1);
    game.Tap(game.In(grid, 4));
    game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("ItemDescriptionWindow/Popup")) << "the stew lies in the other one";

    open(0);
    refreshed->clear();
    game.Tap(game.In(grid, 4));
    game.Tap("ChestExtendable/Take");
    EXPECT_TRUE(first.IsEmpty());
    EXPECT_FALSE(refreshed->empty());
    EXPECT_FALSE(game.At("InventoryExtendable/Actions/Use/On").Active()) << "nothing is picked";

    put(first.At(0), "Floatstone");
    for (items::Cell& cell : game.Things().GetLargeBackpack().Cells())
        if (cell.IsEmpty()) put(cell, "Clay", cell.StackSize);
    open(0);
    game.Tap("ChestExtendable/Take");
    EXPECT_EQ("drag_refused", std::get<0>(sounds->back()));

    for (items::Cell& cell : first.Cells())
        if (cell.IsEmpty()) put(cell, "Brick");
    open(0);
    game.Tap("ChestExtendable/Put");
    EXPECT_EQ(1, game.At("ChestExtendable/NoRoom").Get<Group>()->Alpha()) << "he would press again";
    game.Screenshot("chest-full");
}

TEST(Backpack, TellsWhatAFindIsGoodFor) {
    Owner game;
    game.Give("WoodenSpear"), game.Give("Sabre", 1, 2);
    game.Open();
    game.Drag(game.Show("WoodenSpear"), game.In(game.Hands, 0));
    game.Tap(game.Show("Sabre"));
    game.Screenshot("backpack-find");
    EXPECT_EQ("IDENTIFY", game.At("InventoryExtendable/Actions/Use/On/Text").Get<Text>()->GetText());
    game.Tap("InventoryExtendable/Actions/Use");
    game.Seconds(0.5);
    game.Screenshot("backpack-identify");
    game.Tap("ArtefactsPopup/Main/Identify/Ways/Hard");
    game.Seconds(2);
    game.Screenshot("backpack-reroll");
    game.Tap("RerollArtefact/Main/Take");
    game.Seconds(0.5);
    game.Tap(game.Show("Sabre"));
    game.Screenshot("backpack-identified");
    EXPECT_EQ("KEEP AT HAND", game.At("InventoryExtendable/Actions/Use/On/Text").Get<Text>()->GetText());
    EXPECT_EQ('+', game.At("Character/Fight/Attack/More").Get<Text>()->GetText().at(0));
    game.Drag(game.Show("Sabre"), game.In(game.Hands, 0));
    ASSERT_TRUE(game.Belt(0).Contains("Sabre"));
    const auto [least, most] = game.Get<items::IPlayerParameters>().GetFullDamage();
    EXPECT_EQ(Format("{0}-{1}", RoundToInt(least), RoundToInt(most)),
              game.At("Character/Fight/Attack/Value").Get<Text>()->GetText());
}

TEST(Backpack, WhatBreaksInHisHandIsMendedThere) {
    Owner game;
    game.Give("BigAxe"), game.Give("NomadHat");
    game.Open();
    game.Drag(game.Show("BigAxe"), game.In(game.Hands, 0));
    game.Drag(game.Show("NomadHat"), game.In(game.Wardrobe, 0));
    for (const auto& [cell, shown] :
         {std::pair{&game.Belt(0), &game.In(game.Hands, 0)}, {&game.Clothes(0), &game.In(game.Wardrobe, 0)}}) {
        ASSERT_TRUE(cell->Thing);
        SCOPED_TRACE(cell->Thing->Uid.Uid);
        cell->Durability = -1;
        game.Tap(*shown), game.Seconds(0.5);
        if (!game.IsOpen("InventoryExtendable/Actions/Use/On")) game.Tap(*shown), game.Seconds(0.5);
        game.Tap("InventoryExtendable/Actions/Use"), game.Seconds(0.5);
        game.Screenshot("backpack-mend");
        game.Tap("ArtefactsPopup/Main/Fix/Ways/Hard"), game.Seconds(1);
        EXPECT_EQ(cell->Thing->Durability, cell->Durability);
    }
}

TEST(Backpack, TellsWhatAToolWouldDoAndWhatAWornHatGives) {
    Owner game;
    game.Give("BoneKnife"), game.Give("BigAxe"), game.Give("HideHat");
    game.Open();
    game.Drag(game.Show("BoneKnife"), game.In(game.Hands, 0));
    game.Drag(game.Show("HideHat"), game.In(game.Wardrobe, 0));
    const auto change = [&](const char* row) {
        return game.At(std::string("Character/Fight/") + row + "/More").Get<Text>()->GetText();
    };
    game.Tap(game.Show("BigAxe"));
    EXPECT_NE("", change("Attack"));
    for (int i = 0; i < 2; ++i) game.Tap(game.In(game.Wardrobe, 0)), game.Seconds(0.5);  // the first closes the bubble
    game.Screenshot("backpack-worn-hat");
    EXPECT_EQ("-100%", change("Defence"));
    game.Tap(game.At("Character/Fight/Defence"));
    game.Seconds(0.5);
    game.Screenshot("backpack-row-hint");
}

TEST(Backpack, TellsHowMuchSlowerOrFasterHeWouldStrike) {
    Owner game;
    game.Give("Pistol"), game.Give("Rifle"), game.Give("BigAxe");
    game.Open();
    const auto change = [&] { return game.At("Character/Fight/Speed/More").Get<Text>()->GetText(); };
    game.Drag(game.Show("Pistol"), game.In(game.Hands, 0));  // 1.1 blows a second
    game.Tap(game.Show("Rifle"));                            // 0.6
    EXPECT_EQ("-44%", change());
    for (int i = 0; i < 2; ++i) game.Tap(game.Show("BigAxe")), game.Seconds(0.5);  // 0.8; the first closes the bubble
    EXPECT_EQ("-25%", change());
}

TEST(Backpack, ALateVideoOpensTheCrateItWasFor) {
    Owner game;
    auto& containers = game.Get<loot::DropContainerManager>();
    std::vector<items::ItemForAdd> found(1);
    found[0].Uid = "Stone", found[0].Quantity = 7;
    const auto open = [&](const char* name) -> loot::Container& {
        auto& crate = game.At("Raft").AddChild(name);
        loot::Container& container =
            *containers.CreateContainer(crate, {.Uid = "Safe", .Name = "ChestNormal.Name"}, &found);
        containers.Open(crate, "Safe");
        game.Seconds(0.6);
        return container;
    };
    const loot::Container& first = open("First");
    game.Tap("Backpack/Main/Close");
    game.Seconds(0.6);
    game.Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("DropContainerClosed");
    game.Seconds(0.6);
    game.Tap("DropContainerClosed/Video");
    const loot::Container& second = open("Second");
    EXPECT_FALSE(first.CloseDropAlreadyOpened) << "the video still runs";
    EXPECT_TRUE(game.Until([&] { return first.CloseDropAlreadyOpened; }, 10));
    EXPECT_FALSE(second.CloseDropAlreadyOpened);
}

// What nothing in the game opens yet.
TEST(Backpack, HasPanelsThatWait) {
    Owner game;
    auto& windows = game.Get<ui::WindowsController>();
    game.Give("BigAxe");
    items::Cell& axe = *game.Things().GetLargeBackpack().Storage().Find("BigAxe");
    axe.Durability = -1;
    game.Get<items::RepairManager>().Open(axe);
    game.Seconds(0.6);
    game.Screenshot("backpack-repair");
    game.Tap("RepairPanel/Buttons/Video");
    game.Until([&] { return axe.Durability > 0; }, 5);
    EXPECT_EQ(axe.Thing->Durability, axe.Durability);

    std::vector<items::ItemForAdd> found(1);
    found[0].Uid = "Stone", found[0].Quantity = 7;
    auto& containers = game.Get<loot::DropContainerManager>();
    auto& crate = game.At("Raft").AddChild("Crate");
    containers.CreateContainer(crate, {.Uid = "Safe", .Name = "ChestNormal.Name"}, &found);
    containers.Open(crate, "Safe");
    game.Seconds(0.6);
    game.Tap("Backpack/Main/Close");
    game.Seconds(0.6);
    windows.Window<items::BackpackManager, std::string>().Fire("DropContainerClosed");
    game.Seconds(0.6);
    game.Screenshot("loot-closed");
    game.Give("Lockpick");
    game.Tap("DropContainerClosed/Pick");
    game.Seconds(0.6);
    EXPECT_TRUE(game.IsOpen("DropContainer"));
    EXPECT_EQ(0, game.Everything()["Lockpick"]);

    bool goesOn = false;
    const Callback<> noSpace(&game, [&] { goesOn = true; });
    windows.Window<items::NotEnoughSpacePopupManager, std::vector<Callback<>>>().Fire({{}, noSpace});
    game.Seconds(0.5);
    EXPECT_TRUE(goesOn) << "offers are open: it only counts";
    EXPECT_FALSE(game.IsOpen("NotEnoughSpace"));

    game.Get<money::dublon::Add>().Fire(100, "test");
    windows.Window<items::BackpackInfoManager>().Fire();
    game.Seconds(0.5);
    game.Screenshot("backpack-info");
    game.Tap("BackpackInfo/Main/Buy");
    game.Seconds(0.5);
    EXPECT_EQ(12, game.Things().GetBackpackStorage().Length());
    EXPECT_TRUE(game.IsOpen("Backpack/Main"));
}

TEST(Backpack, ListsAllThatIsOwnedInSections) {
    Owner game;
    game.Give("FoodBag");
    game.Get<items::BagsManager>()
        .GetBagStorage(*game.Things().GetBackpackStorage().Find("FoodBag"))
        ->At(0)
        .Put(*game.Get<items::Items>().Get("Stew"), 2);
    auto& sections = game.Get<items::SectionedInventoryManager>();
    game.Open();
    game.At("InventoryExtendable").SetActive(false);
    sections.Attach(game.At("Backpack/Main/Carried").GetTransform());
    sections.Listen();
    using enum items::EItemStorageSource;
    sections.SetContainers({PocketsAndBackpack, Bags, Warehouse},
                           [](const items::Cell& cell) { return cell.Contains("Log") || cell.Contains("Stew"); });
    game.Seconds(0.3);
    game.Screenshot("backpack-sections");
    EXPECT_TRUE(sections.Contains("Stew"));
    EXPECT_FALSE(sections.Contains("BigAxe"));
    sections.Unlisten();
}
