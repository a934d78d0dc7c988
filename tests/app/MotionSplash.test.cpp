#include "game/app/startup/MotionSplash.h"

#include "engine/audio/FilmPlayer.h"
#include "engine/input/Touches.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/storage/KeyValueStore.h"
#include "game/app/startup/MyVideoPlayer.h"
#include "game/framework/storage/MockDataService.h"
#include "tests/support/Play.h"
#include "tests/support/TestFolder.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(MotionSplash, SlidesFollowEachOtherAndTellTheirEnd) {
    TestFolder folder;
    folder.Write("templates/Slide.json", R"({
        "components": [{ "type": "MotionSplash", "_showTime": "$Seconds", "_skipButton": "Skip", "_arrow": "Skip" }],
        "children": { "Skip": { "components": ["UISimpleButton"] } } })");
    folder.Write("templates/Story.json", R"({
        "components": [{ "type": "MotionSplashSequence", "_splashes": ["First", "Second"] }],
        "children": { "First": { "use": "Slide", "with": { "Seconds": 2 } },
                      "Second": { "use": "Slide", "with": { "Seconds": 3 } } } })");
    TestWorld world;
    world->Get<Resources>().SetFolder(folder);
    SceneObject& story = Instantiate(world->Get<Resources>().Get<Template>("Story")->Object());
    auto& sequence = *story.Get<app::MotionSplashSequence>();
    int ends = 0;
    sequence.Listen({&sequence, [&] { ++ends; }});
    sequence.StartSequence();
    EXPECT_TRUE(story.Child("First")->Active());
    world.Seconds(2.2);
    EXPECT_FALSE(story.Child("First")->Active());
    EXPECT_TRUE(story.Child("Second")->Active());
    world.Seconds(2.7);
    EXPECT_EQ(0, ends);
    world.Seconds(0.3);
    EXPECT_EQ(1, ends);
}

TEST(MotionSplash, AWindowTellsTheStoryThatItWasAskedFor) {
    Play game({.Scene = "Kit"});
    SceneObject& layer = game.At("Interface");
    SceneObject& window = Instantiate(game.GetProgram().GetSceneContainer(),
                                      game.GetWorld().Get<Resources>().Get<Template>("Dormant/MotionSplash")->Object(),
                                      {.Parent = &layer});
    app::MotionSplashWindowManager manager(window.Get<app::MotionSplashWindow>());
    std::string told;
    manager.ClosesBy({&game, [&] { told += "closed;"; }});
    manager.Open({.Uid = "Raft", .OnEnd = {&game, [&] { told += "goes on"; }}});
    manager.Show();
    game.Seconds(1);
    game.Screenshot("motion-splash");
    for (const char* slide : {"First", "Second"}) {
        EXPECT_TRUE(window.Child("Raft")->Child(slide)->Active()) << slide;
        game.Finger().Tap(*window.Child("Raft")->Child(slide)->Child("Skip"));
        game.Seconds(1);
    }
    EXPECT_EQ("closed;goes on", told);
}

TEST(IntroFilm, LeadsOnHoweverItEndsAndPlaysOnce) {
    TestFolder folder;
    KeyValueStore store(folder.Path("saves.db"));
    framework::MockDataService data(store);
    TestWorld world;
    auto& film = world->Make("Film").Add<FilmPlayer>();
    film.SetFilm("No/Such");
    auto& intro = film.Object().Add<app::MyVideoPlayer>();
    intro.Inject(data);
    int ends = 0;
    intro.ShowVideo({&intro, [&] { ++ends; }});
    film.Stop();  // before anybody saw it play
    EXPECT_EQ(0, ends);
    world.Frames(3);
    EXPECT_EQ(1, ends);
    intro.ShowVideo({&intro, [&] { ++ends; }});
    EXPECT_EQ(2, ends);
}
