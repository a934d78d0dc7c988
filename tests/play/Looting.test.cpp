// What lies in the land, and what is locked: build/play/looting-*.png.

#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/GameDataSaver.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/backpack/SectionedBackpackManager.h"
#include "game/items/bags/BagWindowManager.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/storage/Storage.h"
#include "game/items/table/Items.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/loot/locks/LongUnlockData.h"
#include "game/loot/locks/LongUnlockManager.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/offers/perks/PerksSaver.h"
#include "game/player/death/DropManCreator.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/windows/BackSignals.h"
#include "game/world/doors/WorldDoorComponent.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using loot::DropContainerComponent, world::MapLocationManager;

namespace {

struct Looter : AfterStory {
    Looter() { Seconds(1.5); }
    void Restart() {
        Kill(), Start(), Frames(1);
        ASSERT_TRUE(Until([] { return MapLocationManager::IsPreLoaded && !MapLocationManager::IsLoading; }, 5));
        Seconds(1);
    }
    void Press(const std::string& button, double seconds = 0.6) {
        Finger(1).Tap(At(button));
        Seconds(seconds);
    }
    void StandBefore(const std::string& container, float away = 1.7f) {
        const engine::SceneObject& thing = At("OnFoot/Things/" + container);
        const engine::Vector3 place = thing.GetTransform().Position();
        auto& player = *GetWorld().Find<actions::Movement>();
        player.SetPosition(thing.GetTransform().PointToWorld({0, 1.2f, -away}));
        player.ForceRotateTo(place + engine::Vector3::Up() * 0.35f);
        Seconds(0.5);
    }
    void Open(const std::string& container, float away = 1.7f) {
        StandBefore(container, away);
        Screenshot("looting-" + container);
        Press("UIControll/Interaction", 1);
    }
    loot::Container& Current() { return *Get<loot::DropContainerManager>().Current(); }
};

}  // namespace

TEST(Looting, ACrateIsEmptiedOnceUntilThePlaceFillsUpAgain) {
    Looter game;
    game.GoDown();
    game.Open("Crate1");
    ASSERT_TRUE(game.Find("DropContainer"));
    game.Screenshot("looting-crate");
    const auto held = [&] { return game.Current().GetItemsFromStorage().Items; };
    const auto found = held();
    ASSERT_EQ(3u, found.size());

    // A kill while it is open loses and doubles nothing.
    game.Restart();
    game.Open("Crate1");
    EXPECT_EQ(found, held());
    game.Press("DropContainer/Take");
    EXPECT_FALSE(game.Find("DropContainer"));
    game.Screenshot("looting-empty");
    std::vector<int> owned;
    for (const auto& each : found) owned.push_back(game.Has(each.Uid));
    game.Restart();
    for (std::size_t i = 0; i < found.size(); ++i) EXPECT_EQ(owned[i], game.Has(found[i].Uid)) << found[i].Uid;
    EXPECT_FALSE(game.At("OnFoot/Things/Crate1").Get<DropContainerComponent>());
    EXPECT_TRUE(game.At("OnFoot/Things/Crate2").Get<DropContainerComponent>());

    game.MoveDate(21 * 60);
    game.Restart();
    EXPECT_TRUE(game.At("OnFoot/Things/Crate1").Get<DropContainerComponent>());
}

TEST(Looting, WhoTakesItUnreadIsToldWhatItWas) {
    Looter game;
    game.GoDown();
    const auto told = game.Hear<app::AddItemMessage>();
    for (const auto& [crate, seconds] : {std::pair("Crate1", 1.0), {"Crate2", 0.1}}) {
        EXPECT_TRUE(told->empty());
        game.StandBefore(crate);
        game.PressKey("E"), game.Seconds(seconds);
        ASSERT_TRUE(game.Find("DropContainer"));
        game.PressKey("E"), game.Seconds(1);
        EXPECT_FALSE(game.Find("DropContainer"));
    }
    EXPECT_FALSE(told->empty());
    game.Screenshot("looting-told");
}

// He has called it amid a fight: it stands around him and the beaten.
TEST(Looting, WhatHeLooksAtComesBeforeACalledPortal) {
    Looter game;
    game.GoDown();
    game.Open("Crate1", 3.2f);
    game.PressBack();
    game.Seconds(0.5);
    ASSERT_TRUE(game.Get<world::RecallManager>().TrySummonRecallPoint());
    game.Seconds(2);
    game.Open("Crate1", 3.2f);
    EXPECT_TRUE(game.Find("DropContainer"));
}

// A boat or rail may lie between.
TEST(Looting, WhatIsOfferedOpensFromThere) {
    Looter game;
    game.GoDown();
    auto& player = game.Player();
    const engine::Transform& sack = game.At("OnFoot/Things/Sack1").GetTransform();
    for (float away = 4.5f; !game.IsOpen("UIControll/Interaction/Aimed") && away > 2; away -= 0.05f) {
        player.SetPosition(sack.PointToWorld({away, 1.2f, 0}));
        player.ForceRotateTo(player.Level(sack.Position()));
        game.Seconds(0.3);
    }
    const engine::Vector3 before = player.Position();
    game.PressKey("E"), game.Seconds(1);
    EXPECT_TRUE(game.Find("DropContainer"));
    EXPECT_LT((player.Position() - before).Length(), 0.1f) << "he doesn't walk";
}

TEST(Looting, AKillOverHisOwnBodyDoublesNothing) {
    Looter game;
    game.GoDown();
    const auto body = [&]() -> DropContainerComponent& { return *game.Get<player::DropManCreator>().Get(); };
    const auto open = [&] {
        game.Player().SetPosition(body().GetTransform().Position() + engine::Vector3{0, 1.2f, -1.5f});
        game.Player().ForceRotateTo(body().GetTransform().Position());
        game.Seconds(0.5);
        game.Press("UIControll/Interaction", 1);
    };
    game.Get<framework::IDataService>().SetObject(
        "drop.map.value",
        player::DropManSaveValue{.locationUid = "Loc_Start",
                                 .Position = game.Player().Position() + engine::Vector3{0, 0, 3},
                                 .CreateTime = game.GetWorld().GetClock().LocalTicks(),
                                 .Items = {{.Uid = "Glass", .Quantity = 4}, {.Uid = "Rope", .Quantity = 3}}});
    game.Get<framework::IDataService>().Save();
    game.Frames(2);
    game.Restart();
    open();
    const int had = game.Has("Glass");
    items::Cell& glass = game.Current().ItemsToDrop->At(0);
    ASSERT_EQ(4, glass.Quantity);
    glass.Reset();
    game.Give("Glass", 4);
    game.Get<framework::IDataService>().Save();
    game.Frames(2);
    game.Restart();
    EXPECT_EQ(had + 4, game.Has("Glass"));
    open();
    const auto left = game.Current().GetItemsFromStorage().Items;
    ASSERT_EQ(1u, left.size());
    EXPECT_EQ("Rope", left[0].Uid);
}

TEST(Looting, ACrateUnderAnotherDoesntFillItselfAgain) {
    Looter game;
    game.GoDown();
    game.Open("Crate1");
    const auto held = [&] {
        std::string names;
        for (const auto& each : game.Current().GetItemsFromStorage().Items) names += each.Uid + " ";
        return names;
    };
    game.Current().ItemsToDrop->At(0).Reset();
    const auto left = held();
    engine::SceneObject& second = game.At("OnFoot/Things/Crate2");
    second.GetTransform().SetPosition(game.At("OnFoot/Things/Crate1").GetTransform().PointToWorld({1.5f, 0, 0}));
    game.Get<loot::DropContainerManager>().Open(second, "Crate1");  // as the story might
    game.Seconds(1);
    ASSERT_NE(left, held());
    game.PressBack(), game.Seconds(0.6);
    game.PressBack(), game.Seconds(0.6);
    game.Restart();
    game.Open("Crate1");
    EXPECT_EQ(left, held());
}

// The cutscene behind a quest's last step closes his window.
TEST(Looting, WhatEndsAQuestIsTakenOnce) {
    for (const bool isFull : {false, true}) {
        Looter game;
        if (isFull) game.FillBackpack();
        game.GoDown();
        game.Open("Crate1");
        items::IStorage& crate = *game.Current().ItemsToDrop;
        for (int i = 0; i < crate.Length(); ++i) crate.At(i).Reset();
        crate.At(0).Set(game.Get<items::Items>().Get("PerkCard"), 2);
        crate.At(1).Set(game.Get<items::Items>().Get("Scrap"), 3);
        const auto cards = [&] { return game.Get<offers::PerksSaver>().GetCards(); };
        const int scrap = game.Has("Scrap");
        game.Get<app::StatisticsAdd>().Listen(&game, [&](const std::string& key, double) {
            if (key == "item.take.PerkCard") game.Get<ui::OnBackFull>().Fire();
        });
        game.Press("DropContainer/Take");
        EXPECT_FALSE(game.Find("DropContainer"));
        game.Restart();
        EXPECT_EQ(2, cards());
        EXPECT_EQ(scrap + (isFull ? 0 : 3), game.Has("Scrap"));
        EXPECT_EQ(isFull, game.At("OnFoot/Things/Crate1").Get<DropContainerComponent>() != nullptr);
        if (!isFull) continue;
        game.Open("Crate1");
        EXPECT_EQ(1u, game.Current().GetItemsFromStorage().Items.size());
    }
}

TEST(Looting, LuckyCardsGoIntoNoPocketAndAreCountedOnce) {
    Looter game;
    const auto cards = [&] { return game.Get<offers::PerksSaver>().GetCards(); };
    game.GoDown();
    game.Open("Crate1");
    items::IStorage& crate = *game.Current().ItemsToDrop;
    for (const int i : {0, 1}) crate.At(i).Reset(), crate.At(i).Set(game.Get<items::Items>().Get("PerkCard"), 1 + i);
    crate.Fire();
    game.Frames(2);
    const auto& pockets = game.At("InventoryExtendable/Cells/Content/Pockets").Children();
    auto finger = game.Finger();
    finger.Down(*game.At("DropContainer/Cells/Content/Grid").Children().front()), game.Frames(3);
    finger.Move(*pockets.back()), game.Frames(3);
    game.Screenshot("looting-card");
    finger.Up(), game.Seconds(0.3);
    EXPECT_EQ(1, cards());
    game.Restart();
    EXPECT_EQ(1, cards());
    game.Open("Crate1");
    game.Press("DropContainer/Take");
    game.Screenshot("looting-cards");
    EXPECT_EQ(3, cards());
    EXPECT_EQ(0, game.Has("PerkCard"));
    game.Restart();
    EXPECT_EQ(3, cards());
}

TEST(Looting, NothingIsPutIntoACrateThatIsGone) {
    Looter game;
    game.Give("FoodBag");
    game.GoDown();
    game.Open("Crate1");
    auto& selection = game.Get<items::SelectionManager>();
    const items::StackContainer& pockets = game.Get<items::PlayerBackpacksManager>().GetBackpack();
    items::IStorage& crate = *game.Current().ItemsToDrop;
    for (int i = 0; i < 3; ++i)
        ASSERT_TRUE(selection.OnClick(i, crate) && selection.OnDrag(pockets.Empty(), pockets.Storage()));
    game.Get<items::BagWindowManager>().Open(*pockets.GetFirstCellWithItem("FoodBag"));
    game.Seconds(0.6);
    game.Press("BagView/Back");
    EXPECT_FALSE(game.Find("DropContainer"));
    EXPECT_TRUE(game.IsOpen("Character"));
}

TEST(Looting, WhoIsCalledAwayFromACrateTakesNothingMoreFromIt) {
    Looter game;
    game.GoDown();
    game.Open("Crate1");
    auto& selection = game.Get<items::SelectionManager>();
    const items::StackContainer& pockets = game.Get<items::PlayerBackpacksManager>().GetBackpack();
    items::IStorage& crate = *game.Current().ItemsToDrop;
    game.Get<world::EnterZone>().Fire("FirstZone", "Loc_Base", false);
    ASSERT_TRUE(game.Until(
        [] { return *MapLocationManager::CurrentLocation == "Loc_Base" && !MapLocationManager::IsLoading; }));
    const int free = pockets.Empty();
    selection.OnClick(0, crate), selection.OnDrag(free, pockets.Storage());
    EXPECT_EQ(free, pockets.Empty()) << "it is still in the crate";
    game.PressBack();
    game.Seconds(0.6);
    EXPECT_FALSE(game.Find("DropContainer"));
}

TEST(Looting, AChestOpensByKeyOrDublonsAndStaysOpen) {
    for (const bool byKey : {true, false}) {
        Looter game;
        game.Give("Key", 1);
        game.GoDown("Loc_Resources");
        game.Open("Chest");
        ASSERT_TRUE(game.Find("CloseDropPopup/Main"));
        game.Screenshot("looting-locked");
        const int dublons = game.Dublons();
        game.Press(byKey ? "CloseDropPopup/Main/Buttons/Key" : "CloseDropPopup/Main/Buttons/Dublons", 0.1);
        game.Restart();
        EXPECT_EQ(byKey ? 0 : 1, game.Has("Key"));
        EXPECT_EQ(byKey ? dublons : dublons - 5, game.Dublons());
        game.Open("Chest");
        EXPECT_TRUE(game.Find("DropContainer")) << "it was paid for";
        game.Screenshot("looting-chest");
        game.Press("DropContainer/Take");
        game.Screenshot("looting-chest-empty");
    }
}

TEST(Looting, AChestOpensByVideosThatAreRemembered) {
    Looter game;
    game.GoDown("Loc_Resources");
    for (const bool last : {false, true}) {
        game.Open("Chest");
        ASSERT_TRUE(game.Find("CloseDropPopup/Main"));
        game.Screenshot(last ? "looting-video-last" : "looting-video");
        game.Press("CloseDropPopup/Main/Buttons/Video", 6);
        EXPECT_EQ(last, game.Find("DropContainer") != nullptr);
        game.Restart();
    }
    game.Open("Chest");
    EXPECT_TRUE(game.Find("DropContainer"));
}

TEST(Looting, NobodyReachesThroughTheWallOfALockedCabin) {
    Looter game;
    game.GoDown("Loc_Start");
    const engine::Vector3 chest = game.At("OnFoot/Things/CabinChest").GetTransform().Position();
    auto& body = game.Player();
    for (const engine::Vector3 outside : {engine::Vector3{2.1f, 1.2f, 2.1f}, {2.4f, 1.2f, 0}}) {
        body.SetPosition(chest + outside);
        body.ForceRotateTo(chest + engine::Vector3::Up() * 0.35f);
        game.Seconds(0.5);
        EXPECT_FALSE(game.IsOpen("UIControll/Interaction/Aimed")) << "nothing is offered";
        game.Finger().Tap(engine::Vector2{640, 360});
        game.Seconds(2.5);
        EXPECT_FALSE(game.Find("DropContainer"));
    }
    game.Open("CabinChest");
    game.Screenshot("looting-opening");
    game.Seconds(2);  // its lock turns
    EXPECT_TRUE(game.Find("DropContainer")) << "from within";
}

TEST(Looting, AStoreRoomAsksForWhatItsLockWants) {
    for (const auto& [place, store, wanted] :
         {std::tuple{"Loc_Old_mine", "MineStore", "Lockpick"}, {"Loc_Quest3", "WorksStore", "KeyCard"}}) {
        Looter game;
        game.Give(wanted);
        game.GoDown(place);
        auto& door = *game.At("OnFoot/Things/StoreDoor").Get<world::WorldDoorComponent>();
        auto& body = game.Player();
        body.SetPosition(door.GetTransform().PointToWorld({0, 1.2f, -4}));
        body.ForceRotateTo(door.GetTransform().PointToWorld({0, 1.2f, -1.5f}));
        game.Seconds(1);
        game.Screenshot(std::string("looting-store-") + place);
        game.Get<world::WorldDoorClick>().Fire(door);
        game.Seconds(0.7);
        game.Press("ModernLongUnlockPanel/Fill");
        game.Screenshot(std::string("looting-store-lock-") + place);
        if (game.IsOpen("ModernLongUnlockPanel/Open")) game.Press("ModernLongUnlockPanel/Open");
        EXPECT_TRUE(game.Until([&] { return game.IsOpen("OnFoot/Things/StoreDoor/Open"); }, 5)) << place;
        EXPECT_EQ(0, game.Has(wanted));
    }
}

TEST(Looting, ALockIsFilledByFingerAndButtonAndTheRestPaidFor) {
    Looter game;
    const auto open = [&](const char* lock) {
        loot::LongUnlockManager::LockUid = lock;
        game.Get<ui::WindowsController>().Window<items::SectionedBackpackManager, std::string>().Fire("LongUnlock");
        game.Seconds(0.7);
    };
    const auto mended = [&](const char* lock) {
        return game.Get<app::GameDataSaver>().Get(std::string("repair.") + lock);
    };
    game.Get<money::dublon::Add>().Fire(100, "test");
    game.Give("Stone", 4);
    const int logs = game.Has("Log");
    ASSERT_LE(10, logs);
    open("Workbench1");
    game.Screenshots("looting-lock");
    const auto drag = [&](const engine::SceneObject& from, const engine::SceneObject& to) {
        auto finger = game.Finger();
        finger.Down(from), game.Frames(3);
        finger.Move(to), game.Frames(3);
        finger.Up(), game.Seconds(0.4);
    };
    const auto carried = [&](const std::string& item) -> const engine::SceneObject& {
        const engine::SceneObject& section = *game.At("SectionedInventory/Cells/Content").Children().front();
        items::IStorage& pockets = game.Get<items::PlayerBackpacksManager>().GetBackpackStorage();
        std::size_t index = 0;
        while (!pockets.At(static_cast<int>(index)).Contains(item)) ++index;
        return *section.Child("Grid")->Children().at(index);
    };
    const engine::SceneObject& logsWanted = *game.At("ModernLongUnlockPanel/Cells").Children().front();
    drag(carried("Log"), logsWanted);
    EXPECT_EQ(logs - 10, game.Has("Log"));
    drag(logsWanted, carried("Stone"));
    EXPECT_EQ(4, game.Has("Stone")) << "other things don't come in for what it holds";
    EXPECT_EQ(std::vector<std::string>{"Stone"}, game.Get<loot::LongUnlockManager>().GetNeededItems());
    game.Press("ModernLongUnlockPanel/Fill");
    game.Screenshot("looting-lock-filled");
    EXPECT_EQ(logs - 10, game.Has("Log"));
    EXPECT_EQ(0, game.Has("Stone"));
    EXPECT_EQ(std::vector<std::string>{"Stone"}, game.Get<loot::LongUnlockManager>().GetNeededItems());

    game.Restart();
    EXPECT_EQ(logs - 10, game.Has("Log")) << "what was put in stays there";
    game.Give("Stone", 1);
    open("Workbench1");
    game.Press("ModernLongUnlockPanel/Open");
    game.Screenshot("looting-lock-rest");
    EXPECT_EQ(1, game.Has("Stone")) << "he may rather not pay";
    const int purse = std::exchange(game.Dublons(), 0);
    game.Press("LongUnlockNotEnoughRes/Main/Buy");
    game.Press("DublonOfferWindow3Purchases/Main/Packs/A/Buy", 2);
    game.PressBack();
    EXPECT_EQ(0, mended("Workbench1")) << "he has bought dublons, and paid for nothing yet";
    EXPECT_EQ(50, game.Dublons());
    game.Dublons() += purse;
    const int dublons = game.Dublons();
    game.Press("LongUnlockNotEnoughRes/Main/Buy");
    EXPECT_EQ(1, mended("Workbench1"));
    EXPECT_LT(game.Dublons(), dublons);
    EXPECT_EQ(0, game.Has("Stone")) << "he paid only for what he didn't carry";
    EXPECT_FALSE(game.Find("ModernLongUnlockPanel"));
    game.Restart();
    EXPECT_EQ(1, mended("Workbench1"));
}

TEST(Looting, DublonsThatAreBoughtForALockPayForIt) {
    Looter game;
    game.Dublons() = 0;
    loot::LongUnlockManager::LockUid = "Workbench1";
    game.Get<ui::WindowsController>().Window<items::SectionedBackpackManager, std::string>().Fire("LongUnlock");
    game.Seconds(0.7);
    game.Press("ModernLongUnlockPanel/Open");
    game.Press("LongUnlockNotEnoughRes/Main/Buy");
    game.Press("DublonOfferWindow3Purchases/Main/Packs/A/Buy", 3);
    game.PressBack(), game.Seconds(0.6);  // the thanks
    EXPECT_EQ(50, game.Dublons());
    game.Press("LongUnlockNotEnoughRes/Main/Buy");
    EXPECT_GT(50, game.Dublons());
    EXPECT_EQ(1, game.Get<app::GameDataSaver>().Get("repair.Workbench1"));
    EXPECT_EQ(1, game.Get<ui::WindowsController>().OpenWindows());
}

TEST(Looting, WhoCarriesAllThatALockTakesIsntAskedToPay) {
    Looter game;
    game.Give("Log", 10), game.Give("Stone", 7);
    const int dublons = game.Dublons(), stones = game.Has("Stone");
    loot::LongUnlockManager::LockUid = "Workbench1";
    game.Get<ui::WindowsController>().Window<items::SectionedBackpackManager, std::string>().Fire("LongUnlock");
    game.Seconds(0.7);
    game.Press("ModernLongUnlockPanel/Open");
    EXPECT_FALSE(game.Find("ModernLongUnlockPanel"));
    EXPECT_EQ(dublons, game.Dublons());
    EXPECT_EQ(stones - 6, game.Has("Stone"));
}

TEST(Looting, WhatALockNoLongerTakesComesByMail) {
    Looter game;
    const auto open = [&] {
        loot::LongUnlockManager::LockUid = "Workbench1";
        game.Get<ui::WindowsController>().Window<items::SectionedBackpackManager, std::string>().Fire("LongUnlock");
        game.Seconds(0.7);
    };
    game.Give("Stone", 4);
    open();
    game.Press("ModernLongUnlockPanel/Fill");
    game.PressKey("E"), game.Seconds(0.5);
    EXPECT_FALSE(game.Find("ModernLongUnlockPanel")) << "what E opened, E closes";
    engine::FromJson(R"({ "_elements": [{ "Uid": "Workbench1", "Picture": "Workbench1",
        "Items": [{ "Uid": "Clay", "Quantity": 2 }, { "Uid": "Log", "Quantity": 7 }] }] })",
                     game.Get<loot::LongUnlockData>());
    open();
    EXPECT_EQ(std::vector<std::string>{"Clay"}, game.Get<loot::LongUnlockManager>().GetNeededItems());
    std::map<std::string, int> mail;
    for (const shop::MailMessage& each : game.Get<shop::MailManager>().GetMessages()) mail[each.Item] += each.Quantity;
    EXPECT_EQ((std::map<std::string, int>{{"Log", 3}, {"Stone", 4}}), mail);
}
