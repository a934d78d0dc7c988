/*
 * Checks how long sources play, how loud they come out and what the samples of clips hold.
 * Playback tests go through Stage: they change a source, a volume or a listener, step the world
 * with Frame(), then ask IsPlaying() or measure what the in-memory device hands out. Time comes
 * from Frame() alone, so nothing waits for a real clock. The tests of clips need no world; they
 * build an AudioClip from JSON text and do sums over its samples.
 */
#include "engine/audio/Audio.h"

#include "engine/audio/AudioSource.h"
#include "engine/audio/SoundDevice.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <cmath>

using namespace engine;

namespace {

std::shared_ptr<AudioClip> Tone(const char* rest) {
    const std::string layers = R"({"layers": [{"wave": "sine", "pitch": 441}], )";
    auto clip = std::make_shared<AudioClip>("Test/Tone", layers + rest + "}");
    clip->Samples();
    return clip;
}

// A source in a world that may be heard through a device of mere memory.
struct Stage : TestWorld {
    // The members below are set up before this body runs, so audio is usable here. It takes over
    // the device and Stage keeps a plain pointer, which stays null when heard is false; Loudness()
    // may not be called then.
    explicit Stage(bool heard = true) {
        if (!heard) return;
        auto made = std::make_unique<SoundDevice>(true);
        device = made.get();
        audio.SetDevice(std::move(made));
    }
    // Loudness over the next tenth of a second.
    float Loudness() {
        // The frame carries changes made since the last one to the device, and the 2205 samples
        // thrown away next hold the glide, so that the 4410 measured ones don't.
        Frame(0.001);
        device->Hear(2205);  // the device glides to new volumes
        float power = 0;
        const std::vector<float> samples = device->Hear(4410);
        for (const float sample : samples) power += sample * sample;
        return std::sqrt(power / static_cast<float>(samples.size()));
    }
    Audio& audio = (*this)->Get<Audio>();
    SoundDevice* device = nullptr;
    AudioSource& source = (*this)->Make("Source").Add<AudioSource>();
};

}  // namespace

TEST(Audio, ClipsEndByTheHandedClockWithAndWithoutADevice) {
    for (const bool heard : {false, true}) {
        Stage stage(heard);
        const auto clip = Tone(R"("length": 1.5)");
        EXPECT_EQ(1.5, clip->Length());
        EXPECT_EQ("Tone", clip->Name());

        stage.source.PlayOnce(clip);
        stage.Frame(1);
        // The first shot ends at 1.5 s, this one at 2.5 s. The frames below reach 1.499, 2.399 and
        // 2.501 s.
        stage.source.PlayOnce(clip);
        stage.Frame(0.499);
        EXPECT_TRUE(stage.source.IsPlaying());
        stage.Frame(0.9);
        EXPECT_TRUE(stage.source.IsPlaying()) << "the second still sounds";
        stage.Frame(0.102);
        EXPECT_FALSE(stage.source.IsPlaying());

        // Time in which it was halted doesn't count, whoever halted it, nor does the game's own time.
        stage.GetClock().SetScale(0);
        stage.source.SetClip(clip);
        // A delay of 0.5 s and 1.5 s of clip make 2 s. Without the two halts of 10 s, the frames
        // below reach 1, 1.9 and 2.1 s.
        stage.source.Play(0.5f);
        stage.Frame(1);
        stage.audio.Pause();
        stage.Frame(10);
        stage.audio.Resume();
        stage.source.Pause();
        EXPECT_FALSE(stage.source.IsPlaying());
        stage.Frame(10);
        stage.source.Resume();
        stage.Frame(0.9);
        EXPECT_TRUE(stage.source.IsPlaying());
        stage.Frame(0.2);
        EXPECT_FALSE(stage.source.IsPlaying());
        stage.GetClock().SetScale(1);

        stage.source.SetLoop(true);
        stage.source.Play();
        // 66 whole rounds take 99 s, so this stops 1.1 s into the next one. Its last 0.4 s still
        // play once looping is off.
        stage.Frame(100.1);
        EXPECT_TRUE(stage.source.IsPlaying());
        stage.source.SetLoop(false);  // the round that it is in ends by itself
        EXPECT_TRUE(stage.source.IsPlaying());
        stage.Frame(1.5);
        EXPECT_FALSE(stage.source.IsPlaying());

        stage.source.PlayOnce(clip);
        stage.source.Object().SetActive(false);
        EXPECT_FALSE(stage.source.IsPlaying());
        stage.source.PlayOnce(clip);  // harmless
        FromJson(R"({"PlayOnStart": true})", stage.source);
        stage.source.Object().SetActive(true);
        EXPECT_TRUE(stage.source.IsPlaying()) << "its own clip plays when its text says so";
        stage.source.Stop();
        EXPECT_FALSE(stage.source.IsPlaying());
    }
}

TEST(Audio, VolumesMultiply) {
    Stage stage;
    ASSERT_TRUE(stage.device->Open());
    const auto clip = Tone(R"("length": 60)");
    stage.source.PlayOnce(clip);
    const float plain = stage.Loudness();
    EXPECT_GT(plain, 0.1f);
    stage.source.SetVolume(0.1f);
    EXPECT_NEAR(plain, stage.Loudness(), 0.01f) << "a one-shot keeps the volume it began with";
    // Group volumes are in decibels: 8 gives 10^(8/20), about 2.51. The overall volume is a plain
    // factor, so 0.5 below makes 2.51 × 0.5, about 1.26. Music at -80 changes nothing, since this
    // source doesn't play through it.
    stage.audio.Sounds().SetVolume(8);
    EXPECT_NEAR(plain * 2.51f, stage.Loudness(), 0.02f) << "gain above 1 is louder, and nothing is cut off";
    stage.audio.Music().SetVolume(-80);
    stage.audio.SetVolume(0.5f);
    EXPECT_NEAR(plain * 1.26f, stage.Loudness(), 0.02f);
    stage.source.SetMute(true);
    EXPECT_NEAR(0, stage.Loudness(), 0.001f);
    stage.source.SetMute(false);
    stage.audio.Sounds().SetVolume(0);
    stage.audio.SetVolume(1);
    stage.source.Stop();

    stage.source.SetClip(clip);
    stage.source.SetVolume(1);
    stage.source.Play();
    EXPECT_NEAR(plain, stage.Loudness(), 0.01f);
    stage.source.SetVolume(0.5f);
    EXPECT_NEAR(plain / 2, stage.Loudness(), 0.01f) << "its own clip follows";
    stage.source.SetVolume(1);

    stage->Make("Ears").Add<AudioListener>();
    stage.source.SetInWorld(true);
    // Distance 1 lies within the nearer reach. At 6, halfway from 2 to 10, a quarter is left and
    // not a half, which fits the square of the remaining share: (4 / 8)² = 1/4.
    stage.source.SetReach(2, 10);
    stage.source.GetTransform().SetPosition({0, 0, 1});
    const float near = stage.Loudness();
    EXPECT_GT(near, plain * 0.5f);
    stage.source.GetTransform().SetPosition({0, 0, 6});
    EXPECT_NEAR(near / 4, stage.Loudness(), 0.01f);
    stage.source.GetTransform().SetPosition({0, 0, 10});
    EXPECT_NEAR(0, stage.Loudness(), 0.001f);
    stage->Make("Nearer").Add<AudioListener>().GetTransform().SetPosition({0, 0, 9});
    EXPECT_NEAR(near, stage.Loudness(), 0.01f) << "the ears enabled last";
}

TEST(Audio, SourcesPlayOnUnderAnotherParentAndCopiesSoundLikeThem) {
    Stage stage;
    ASSERT_TRUE(stage.device->Open());
    stage.source.SetClip(Tone(R"("length": 60)"));
    stage.source.SetOutput(stage.audio.Music().Groups("Master")[0]);
    stage.source.Play();
    stage.source.GetTransform().SetParent(&stage->Make("Parent").GetTransform());
    EXPECT_TRUE(stage.source.IsPlaying());

    AudioSource& copy = Instantiate(stage.source);
    EXPECT_EQ(stage.source.Output(), copy.Output());
    EXPECT_FALSE(copy.IsPlaying());
    // With the first source stopped, what is heard comes from the copy. Its silence below shows
    // that the sound really passes through Music, beyond Output() naming the group.
    stage.source.Stop();
    copy.Play();
    EXPECT_GT(stage.Loudness(), 0.1f);
    stage.audio.Music().SetVolume(-80);
    EXPECT_NEAR(0, stage.Loudness(), 0.001f);
}

// In a loop the last sample is followed by the first, so that step may not exceed the largest one
// inside the clip. The first text doesn't join by luck: 0.7 s of 91.3 Hz is 63.91 turns.
TEST(Audio, LoopsJoinWithoutAClick) {
    for (const char* text :
         {R"({"length": 0.7, "loop": true, "layers": [
                                 {"noise": "brown", "rise": 0}, {"wave": "sine", "pitch": 91.3, "rise": 0}]})",
          R"({"bars": 1, "tempo": 120, "loop": true, "instruments": {"bell": [{"pitch": 1, "fade": 4}]},
                                 "parts": [{"play": "bell", "notes": "1 . 3 ."}]})"}) {
        const AudioClip clip("Loop", text);
        const auto& samples = clip.Samples();
        const std::size_t step = static_cast<std::size_t>(clip.Channels()), count = samples.size();
        int largest = 0;
        for (std::size_t i = step; i < count; ++i)
            largest = std::max(largest, std::abs(samples[i] - samples[i - step]));
        EXPECT_LE(std::abs(samples[0] - samples[count - step]), largest) << text;
        // A clip that faded to silence would pass the check above. Two samples are added because
        // one alone may lie where the wave crosses zero.
        EXPECT_GT(std::abs(samples[count - step]) + std::abs(samples[count - 40 * step]), 100) << "fades out: " << text;
    }
}

TEST(Audio, LoopsGoRoundWithoutABreak) {
    auto loudness = [](const char* text) {  // of each twelfth
        const AudioClip clip("Loop", text);
        const auto& samples = clip.Samples();
        const std::size_t part = samples.size() / 12;
        std::vector<float> all;
        for (std::size_t i = 0; i < 12; ++i) {
            double power = 0;
            for (std::size_t k = i * part; k < (i + 1) * part; ++k) power += double(samples[k]) * samples[k];
            all.push_back(static_cast<float>(std::sqrt(power / double(part))));
        }
        return all;
    };
    // A tone keeps its loudness where one round gives way to the next, though it doesn't go whole into it.
    for (const float each : loudness(R"({"length": 3, "loop": true, "layers": [{"wave": "sine", "pitch": 440.17}]})"))
        EXPECT_NEAR(8110, each, 100);
    // A beat at the very beginning is as loud as all others, and one at the end rings on in the next round.
    const auto beats = loudness(
        R"({"length": 6, "loop": true, "layers": [{"wave": "sine", "pitch": 300, "fade": 0.2, "again": [3, 2, 0]}]})");
    // Each part lasts 0.5 s, so parts 0 and 4 begin at 0 s and 2 s, both with a beat.
    EXPECT_NEAR(beats[0], beats[4], 50);
    // Only 0.1 s of this beat fits before the end; the rest must turn up in the first quarter of a
    // second, where nothing else starts.
    const auto late =
        loudness(R"({"length": 3, "loop": true, "layers": [{"wave": "sine", "pitch": 300, "fade": 1, "start": 2.9}]})");
    EXPECT_GT(late[0], 500);
}

TEST(Audio, ALayerMayHaveItsOwnEcho) {
    auto at = [](const AudioClip& clip, double seconds) {  // the loudest within a hundredth
        const auto& samples = clip.Samples();
        int loudest = 0;
        for (std::size_t i = static_cast<std::size_t>(seconds * AudioClip::Rate), end = i + 441; i < end; ++i)
            loudest = std::max(loudest, std::abs(samples[i]));
        return loudest;
    };
    const AudioClip clip("Drip", R"({"length": 1.5, "layers": [
        {"wave": "sine", "pitch": 900, "fade": 0.05, "echo": [0.4, 0.5]}, {"wave": "sine", "pitch": 500, "fade": 0.05}]})");
    EXPECT_NEAR(at(clip, 0.4) / 2, at(clip, 0.8), 30);
    EXPECT_NEAR(at(clip, 0.8) / 2, at(clip, 1.2), 30);
    // If both layers echoed at half strength, the start would be just twice as loud as 0.4 s. With
    // one echoing and two sounding at the start, the ratio comes nearer to four.
    EXPECT_GT(at(clip, 0), at(clip, 0.4) * 3) << "the other layer has none";
}

TEST(Audio, EveryInstrumentIsInTune) {
    for (const char* source : {R"("string": 0.5)", R"("wave": "saw")", R"("wave": "square")", R"("wave": "sine")"})
        for (const double pitch : {110., 293.66, 523.25, 1318.5}) {
            const AudioClip clip("Tone", std::string(R"({"length": 1, "layers": [{)") + source + R"(, "pitch": )" +
                                             std::to_string(pitch) + "}]}");
            const std::vector<std::int16_t> samples = clip.Samples();
            // The loudest tone among those up to half a semitone off, a hundredth of an octave apart.
            double loudest = 0, heard = 0;
            // A step is 1/120 of an octave, so five steps reach half a semitone: for 110 Hz, from
            // about 106.9 to 113.2.
            for (int step = -5; step <= 5; ++step) {
                const double tone = pitch * std::exp2(step / 120.),
                             turn = 2 * 3.14159265358979 * tone / AudioClip::Rate;
                // The samples are matched against a cosine and a sine of the tone. The length of
                // that pair tells how strong the tone is, whatever its phase.
                double real = 0, imaginary = 0;
                for (std::size_t i = 0; i < samples.size(); ++i)
                    real += samples[i] * std::cos(turn * double(i)),
                        imaginary += samples[i] * std::sin(turn * double(i));
                if (const double loud = std::hypot(real, imaginary); loud > loudest) loudest = loud, heard = step;
            }
            EXPECT_EQ(0, heard) << source << pitch;
        }
}
