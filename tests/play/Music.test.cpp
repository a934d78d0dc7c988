// What is heard, and when.

#include "engine/audio/AudioSource.h"
#include "engine/scene/Transform.h"
#include "game/app/save/PlayerJson.h"
#include "game/framework/observables/Observable.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/music/MusicPlayer.h"
#include "game/world/sky/WorldTimeManager.h"
#include "tests/actions/Yard.h"

#include <gtest/gtest.h>

using world::MusicType;

namespace {

struct Listener : Yard {
    Listener() : Yard(true) {}
    world::MusicPlayer& Music() { return *game.GetWorld().Find<world::MusicPlayer>(); }
    MusicType Now() { return Music().CurrentMusicValue() ? Music().CurrentMusicValue()->MusicType : MusicType::None; }
    float Volume(const char* channel) {
        return game.At(std::string("Music/") + channel).Get<engine::AudioSource>()->Volume();
    }
};

}  // namespace

TEST(Music, FollowsThePlayer) {
    Listener player;
    player.game.Seconds(3);
    EXPECT_EQ(MusicType::Fly, player.Now());
    player.Put({300, Yard::Eyes, 300});
    player.game.Seconds(5);
    EXPECT_EQ(MusicType::Location, player.Now());
}

// One piece fades into the next, however quickly they change; what was silent stays so.
TEST(Music, FadesWithoutABurst) {
    Listener player;
    player.Music().StopMusic(true, false);
    player.Music().PlayMusic(MusicType::Monster);
    player.game.Seconds(4);
    const float full = std::max({player.Volume("1"), player.Volume("2"), player.Volume("3")});
    EXPECT_GT(full, 0.5f);
    player.Music().PlayMusic(MusicType::ChuniaAttack);
    player.game.Frames(2);
    float sum = player.Volume("1") + player.Volume("2") + player.Volume("3");
    EXPECT_NEAR(full, sum, 0.05f);
    player.game.Seconds(4);
    player.Music().PlayMusic(MusicType::CrashRaft);
    player.game.Frames(2);
    sum = player.Volume("1") + player.Volume("2") + player.Volume("3");
    EXPECT_NEAR(full, sum, 0.05f) << "the one before last is heard again";
}

TEST(Music, TheClockGoesOnAfterAThousandHours) {
    Listener player;
    app::PlayerJson saved;
    saved.CurrentWorldTime = 3.6e6f;
    player.game.Get<world::WorldTimeManager>().SetTime(saved);
    player.game.Seconds(60);
    EXPECT_NEAR(63, player.game.Get<framework::ObserverManager>().GetObserver<float>("WorldTime")->Value() - 3.6e6f, 1)
        << "a minute of the night";
}
