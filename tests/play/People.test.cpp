#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/npc/dialogs/INarrativeCardShowService.h"
#include "game/npc/trader/TraderPanelManager2.h"
#include "game/offers/coins/CoinsValue.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(People, Look) {
    AfterStory game;
    game.GoDown("Loc_Base");
    auto& add = game.Get<app::StatisticsAdd>();
    for (const char* key : {"location.enter.Loc_Base", "location.enter.Loc_Resources", "start.quest.RepairWatchtower",
                            "end.quest.CureShadow", "chain.end.Fire"})
        add.Fire(key, 1);
    game.Seconds(1);
    auto* player = game.GetWorld().Find<actions::Movement>();
    for (const char* who : {"Soot"}) {
        auto& place = game.At(std::string("OnFoot/People/") + who).GetTransform();
        for (const auto& [name, away] : {std::pair("near", 2.2f), {"7m", 6.5f}, {"20m", 18.f}}) {
            player->SetPosition(place.PointToWorld({0, 0.1f, away}));
            player->ForceRotateTo(place.Position() + Vector3{0, 1.4f, 0});
            game.Seconds(2.5);
            game.Screenshot(std::string("people-") + who + "-" + name);
        }
    }
}

TEST(People, Talk) {
    AfterStory game;
    game.GoDown("Loc_Base");
    auto& add = game.Get<app::StatisticsAdd>();
    for (const char* key : {"location.enter.Loc_Base", "location.enter.Loc_Resources", "start.quest.RepairWatchtower", "end.quest.CureShadow", "chain.end.Fire"}) add.Fire(key, 1);
    game.Seconds(1);
    auto* player = game.GetWorld().Find<actions::Movement>();
    for (const char* who : {"Soot"}) {
        auto& place = game.At(std::string("OnFoot/People/") + who).GetTransform();
        player->SetPosition(place.PointToWorld({0, 0.1f, 2.4f}));
        player->ForceRotateTo(place.Position() + Vector3{0, who == std::string("Soot") ? 0.3f : 0.9f, 0});
        game.Seconds(1);
        game.Screenshot(std::string("talk-idle-") + who);
        game.Tap("UIControll/Interaction", 4.5);
        game.Screenshot(std::string("talk-") + who);
        game.Seconds(8);
        game.PressBack();
        game.Seconds(2.5);
    }
}

TEST(People, Words) {
    AfterStory game;
    game.Seconds(1.5);
    auto& add = game.Get<app::StatisticsAdd>();
    add.Fire("start.quest.TakeOff", 1);
    game.Seconds(1);
    game.Screenshot("words-0");
    game.Seconds(3);
    game.Screenshot("words-1");
    game.Seconds(6);
    add.Fire("start.quest.JourneyBegins", 1);
    game.Seconds(1);
    game.Screenshot("words-2");
    game.Seconds(1);
    game.Tap("ModernDialogWindow/Main/Next", 4);
    game.Screenshot("words-3");
    game.Tap("ModernDialogWindow/Main/Close", 1);
    game.Screenshot("words-4");
    game.Get<npc::INarrativeCardShowService>().Show("Chapter.3", "Chapter.3.Name", {&game, [] { puts("CARD"); }});
    game.Seconds(2);
    game.Screenshot("words-5");
    game.Seconds(4);
    game.Screenshot("words-6");
}

TEST(People, Trader) {
    AfterStory game;
    game.Seconds(1.5);
    const auto give = [&](const char* uid, int rare) { game.Give(uid, 1, rare); };
    give("Bow", 2), give("CopperSpear", 3), give("NomadHat", 1), give("ScoutBoots", 4), give("HideShirt", 0),
        give("BigAxe", 2);
    game.Get<offers::CoinsAdd>().Fire({.Type = offers::CoinsType::Soft, .Quantity = 500});
    game.Get<offers::CoinsAdd>().Fire({.Type = offers::CoinsType::Ferrite, .Quantity = 50});
    game.Get<ui::WindowsController>().Window<npc::TraderPanelManager2, std::string>().Fire("TraderShop");
    game.Seconds(1);
    game.Screenshot("trader-0");
    const auto cell = [&](int i) -> SceneObject& { return *game.At("InventoryForTrader/Cells/Content").Children()[i]; };
    const auto put = [&](int i) {
        game.Finger().Down(cell(i)), game.Frames(2);
        game.Finger().Move(game.At("TraderServices/Shop/Slots/1")), game.Frames(3);
        game.Finger().Up(), game.Frames(20);
    };
    put(0), put(2);
    game.Screenshot("trader-1");
    game.Tap("TraderServices/Shop/Do");
    game.Screenshot("trader-2");
    game.Tap("RightPanel/TraderIdentify");
    game.Finger().Tap(cell(1)), game.Frames(20);
    game.Screenshot("trader-3");
    game.Tap("TraderServices/Identify/Zone/Identify", 2.5);
    game.Screenshot("trader-4");
    game.Tap("RerollArtefact/Main/Ways/Soft", 0.9);
    game.Screenshot("trader-5");
    game.Seconds(2);
    game.Screenshot("trader-6");
    game.Tap("RerollArtefact/Main/Take", 1);
    game.Screenshot("trader-7");
    game.PressBack();
    game.Seconds(1);
    game.Screenshot("trader-8");
}
