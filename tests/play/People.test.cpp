#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/npc/dialogs/INarrativeCardShowService.h"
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
    for (const char* who : {"Mara", "Pell", "Oren", "Soot"}) {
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
    for (const char* key : {"location.enter.Loc_Base", "chain.end.Fire", "end.quest.CureShadow"}) add.Fire(key, 1);
    game.Seconds(1);
    auto* player = game.GetWorld().Find<actions::Movement>();
    auto& place = game.At("OnFoot/People/Mara").GetTransform();
    player->SetPosition(place.PointToWorld({0, 0.1f, 2.2f}));
    player->ForceRotateTo(place.Position() + Vector3{0, 1.4f, 0});
    game.Seconds(1);
    game.Tap("UIControll/Interaction", 0.5);
    game.Screenshot("talk-0");
    game.Seconds(1.5);
    game.Screenshot("talk-1");
    game.Seconds(4);
    game.Screenshot("talk-2");
    game.Tap("DialogWindow/Skip", 0.5);
    game.Screenshot("talk-3");
    game.Tap("DialogWindow/Answers/1", 4);
    game.Screenshot("talk-4");
    game.Tap("DialogWindow/Skip", 0.5);
    game.Tap("DialogWindow/Answers/1", 0.5);
    game.Screenshot("talk-5");
    game.Seconds(1.5);
    game.Screenshot("talk-6");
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
