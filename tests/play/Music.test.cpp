// What is heard, and when.

#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/Transform.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/framework/observables/Observable.h"
#include "game/framework/sounds/SoundSignals.h"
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
    float Volumes() { return Volume("1") + Volume("2") + Volume("3"); }
};

// How loud a piece is at a volume, above the bass that a small speaker doesn't play: of all its tenths of a second the
// loudest one, or their mean.
float Decibels(const engine::AudioClip& clip, float volume, bool loudest) {
    const auto all = clip.OnDisk() ? clip.Read(0, clip.Frames()) : clip.Samples();
    constexpr double lowest = 300;
    const double pass = 1 / (1 + 2 * 3.14159265 * lowest / engine::AudioClip::Rate);
    const auto channels = static_cast<std::size_t>(clip.Channels());
    std::vector<double> samples(all.size());
    for (std::size_t i = channels; i < all.size(); ++i)
        samples[i] = pass * (samples[i - channels] + all[i] - all[i - channels]);
    const std::size_t tenth = static_cast<std::size_t>(engine::AudioClip::Rate / 10 * clip.Channels());
    double most = 0, sum = 0;
    for (std::size_t from = 0; from < samples.size(); from += tenth) {
        double power = 0;
        for (std::size_t i = from; i < std::min(from + tenth, samples.size()); ++i)
            power += samples[i] * samples[i] / static_cast<double>(tenth);
        most = std::max(most, power), sum += power;
    }
    const double mean = sum * static_cast<double>(tenth) / static_cast<double>(samples.size());
    return static_cast<float>(10 * std::log10((loudest ? most : mean) * volume * volume / (32768. * 32768)));
}

}  // namespace

TEST(Music, LiesUnderTheStepsLikeTheWind) {
    engine::Play game({.Scene = "Game"});
    const auto& wind = *game.At("Sky").Get<engine::AudioSource>();
    float step = 0;
    for (const char* ground : {"Raft", "Sand"})
        step = std::min(step, Decibels(*engine::AudioClip::Load(std::string("Sounds/Steps/") + ground), 0.1f, true));
    EXPECT_LT(Decibels(*wind.Clip(), wind.Volume(), false), step - 4);
    for (const char* piece : {"Flight", "Ground", "Menu", "Night"})
        EXPECT_LT(Decibels(*engine::AudioClip::Load(std::string("Music/") + piece), 0.7f, false), step - 2) << piece;
}

TEST(Sounds, ABlowAfterAStepIsAsLoudAsAnyOther) {
    Listener player;
    player.game.Get<framework::PlaySoundSignalWithVolume>().Fire("Steps/Raft", 0.1f);
    EXPECT_EQ(1, player.game.At("Sounds").Get<engine::AudioSource>()->Volume());
}

TEST(Music, FollowsThePlayer) {
    Listener player;
    player.game.Seconds(3);
    EXPECT_EQ(MusicType::Fly, player.Now());
    player.Put({300, Yard::Eyes, 300});
    player.game.Seconds(5);
    EXPECT_EQ(MusicType::Location, player.Now());
}

// Others come and go meanwhile.
TEST(Music, OfTheStoryLastsAsLongAsItsMoment) {
    Listener player;
    auto& happen = player.game.Get<app::StatisticsAdd>();
    happen.Fire("base.enemy.dead", 1);
    player.Put({300, Yard::Eyes, 300});
    player.game.Seconds(5);
    creatures::EnemyModel burrower;
    player.game.Get<creatures::MonsterSummon>().Fire(burrower), player.game.Seconds(5);
    EXPECT_EQ(MusicType::ChuniaAttack, player.Now());
    player.game.Get<creatures::MonsterUnSummon>().Fire(burrower, "test"), player.game.Seconds(5);
    EXPECT_EQ(MusicType::ChuniaAttack, player.Now());
    happen.Fire("base.attack.won", 1);
    player.game.Seconds(5);
    EXPECT_EQ(MusicType::Location, player.Now());
}

// He steps off his raft and back: the piece from before goes on, on its old channel.
TEST(Music, GoesOnWhereItWasLeft) {
    Listener player;
    const auto sings = [&] {
        std::string all;
        for (const char* each : {"1", "2", "3"})
            if (player.game.At(std::string("Music/") + each).Get<engine::AudioSource>()->IsPlaying()) all += each;
        return all;
    };
    player.Music().PlayMusic(MusicType::Fly), player.game.Seconds(5);
    const std::string before = sings();
    player.Music().PlayMusic(MusicType::Location), player.game.Seconds(6);
    EXPECT_NE(before, sings());
    player.Music().PlayMusic(MusicType::Fly), player.game.Seconds(5);
    EXPECT_EQ(before, sings());
}

TEST(Music, GoesOnAfterAnIdolsTheme) {
    Listener player;
    player.game.Seconds(3);
    player.Music().PlayMusic(MusicType::IdolTheme);
    player.game.Seconds(58);
    EXPECT_EQ(MusicType::IdolTheme, player.Now());
    player.game.Seconds(4);
    EXPECT_EQ(MusicType::Fly, player.Now());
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
    EXPECT_NEAR(full, player.Volumes(), 0.05f);
    player.game.Seconds(4);
    player.Music().PlayMusic(MusicType::CrashRaft);
    player.game.Frames(2);
    EXPECT_NEAR(full, player.Volumes(), 0.05f) << "the one before last is heard again";
    player.Music().PlayMusic(MusicType::Fly), player.game.Seconds(5);
    player.Music().PlayMusic(MusicType::Location), player.game.Seconds(7);
    player.Music().PlayMusic(MusicType::Fly), player.game.Seconds(1.6);
    player.Music().PlayMusic(MusicType::Monster);
    player.game.Frames(2);
    EXPECT_NEAR(full, player.Volumes(), 0.05f) << "one that still fades is cut off";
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
