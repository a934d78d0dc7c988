/*
 * Plays a film that can't be found and then a real one from a temporary content folder, stepping a
 * world's clock by hand to see when the player and its sound start and stop.
 */
#include "engine/audio/FilmPlayer.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/SceneObject.h"
#include "engine/shapes/Workshop.h"
#include "tests/support/TestFolder.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(FilmPlayer, PlaysItsLengthAndAMissingFilmForOneFrame) {
    const TestFolder folder;
    folder.Write("content/films/Wind.json", R"({"length": 2, "sounds": [{"clip": "Wind", "from": 0.5}]})");
    folder.Write("content/sounds/Wind.json", R"({"length": 60, "layers": [{"noise": "pink"}]})");
    workshop::Use(folder.Path("content"), "");
    TestWorld world;
    auto& player = world->Make("Film").Add<FilmPlayer>();
    player.SetFilm("No/Such");
    player.Play();
    EXPECT_TRUE(player.IsPlaying());
    world.Frame();
    EXPECT_TRUE(player.IsPlaying()) << "whoever asks in the next frame sees it start";
    world.Frame();
    EXPECT_FALSE(player.IsPlaying());

    player.SetFilm("Wind");
    player.Play();
    world.GetClock().SetScale(0);  // it runs on while the game rests
    // The sound begins at 0.5 s, so it plays by now. The frames reach 1, 1.9 and 2.1 s around the
    // film's length of 2; the clip lasts 60 s, so it falls silent only because the film stops it.
    world.Frame(1);
    EXPECT_TRUE(player.Get<AudioSource>()->IsPlaying());
    world.Frame(0.9);
    EXPECT_TRUE(player.IsPlaying());
    world.Frame(0.2);
    EXPECT_FALSE(player.IsPlaying());
    EXPECT_FALSE(player.Get<AudioSource>()->IsPlaying()) << "its sounds end with it";
    // The content folder is a setting shared by the whole program, so later tests need the usual
    // one back.
    workshop::Use("content", "");
}
