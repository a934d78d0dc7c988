// A day over the desert: build/play/sky-*.png.

#include "engine/core/Random.h"
#include "engine/render/Light.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/observables/Observable.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/sky/Clouds.h"
#include "game/world/sky/DayState.h"
#include "game/world/sky/Rain.h"
#include "game/world/sky/WorldTimeManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using world::DayState;

namespace {

// Sets the clock of a running game by hand and checks what follows from the hour: the state of the
// day, the lamps and the rain. SetHour is the way in which the tests move time to a chosen hour;
// the few frames it runs let the world take the hour up before anything is read. The results come
// back through named observers, a characteristic, the lights themselves and the messages heard.
// Day also fixes the gaze, so that pictures of different hours show the same view.
struct Day {
    Day() {
        game.Seconds(2);
        game.GetWorld().Find<actions::Movement>()->ForceRotateRaw({-4, 40, 0});
    }
    void SetHour(float hour) {
        app::PlayerJson player;
        // The time is counted in minutes, and the hour is put into the second day: 6.3 becomes
        // 30.3 * 60 = 1818.
        player.CurrentWorldTime = (24 + hour) * 60;
        game.Get<world::WorldTimeManager>().SetTime(player);
        game.Frames(3);
    }
    template <class T>
    T Told(const char* name) {
        return game.Get<framework::ObserverManager>().GetObserver<T>(name)->Value();
    }
    int Scale() { return game.Get<player::ICharacteristicManager>().GetCharacteristic("Time")->Value(); }
    AfterStory game;
};

}  // namespace

TEST(Sky, DayAndNightHaveTheirHoursAndLight) {
    Day day;
    for (const auto& [name, hour, state] : {std::tuple("sunrise", 6.3f, DayState::Day),
                                            {"morning", 8.5f, DayState::Day},
                                            {"noon", 12.5f, DayState::Day},
                                            {"evening", 17.4f, DayState::Day},
                                            {"dusk", 19.f, DayState::Day},
                                            {"night", 23.5f, DayState::Night},
                                            {"midnight", 0.5f, DayState::Night},
                                            {"dawn", 5.f, DayState::Day}}) {
        day.SetHour(hour);
        EXPECT_EQ(state, day.Told<DayState>("Day")) << name;
        // The hour is told whole and cut, not rounded: 8.5 must read 8, and 0.5 must read 0.
        EXPECT_EQ(static_cast<int>(hour), day.Told<int>("Hour")) << name;
        EXPECT_EQ(static_cast<int>(hour), day.Scale()) << name;
        day.game.Screenshot(std::string("sky-") + name);
    }
}

// The hour changes while he is elsewhere.
TEST(Sky, LampsBurnFromNightfallUntilSunrise) {
    Day day;
    const auto expect = [&](const char* place, float least, float most) {
        day.game.Frames(2);
        // Only the strongest light is compared. Its upper bound holds for all the others too, so a
        // bound of 0 means that every lamp is out.
        float brightest = 0;
        for (const auto* light : day.game.At(place).GetAllBelow<engine::Light>())
            brightest = std::max(brightest, light->Intensity());
        EXPECT_TRUE(least <= brightest && brightest <= most) << place << " " << brightest;
    };
    for (const auto& [hour, least, most] : {std::tuple(12.f, 0.f, 0.f), {23.f, 0.8f, 2.f}, {5.4f, 0.2f, 0.7f}}) {
        day.SetHour(hour);
        day.game.GoDown("Loc_Base");
        expect("OnFoot", least, most);
        // The opposite hour is set while he is still below, so the raft has to catch up on his
        // return: after a visit at 12 its lamps must burn, after one at 23 or 5.4 they must be
        // out.
        day.SetHour(hour == 12 ? 23 : 12);
        day.game.Get<world::RecallManager>().ReturnToRaft();
        hour == 12 ? expect("Raft", 1, 2) : expect("Raft", 0, 0);
    }
    day.SetHour(23);
    // After a restart the lamps must burn again without any change of the hour to light them.
    day.game.Fold(1), day.game.Restart();
    expect("Raft", 1, 2);
}

TEST(Sky, TheStorysEndBringsRainForLessThanADay) {
    Day day;
    day.SetHour(10);
    const auto heard = day.game.Hear<app::CharacteristicChanged>();
    auto& clouds = *day.game.GetWorld().Find<world::Clouds>();
    day.game.Get<app::StatisticsAdd>().Fire("end.quest.AttackHQ", 1);
    ASSERT_TRUE(day.game.Until([&] { return !heard->empty(); }, 20));
    EXPECT_EQ("Rain.on", std::get<0>(heard->back()));
    day.game.Seconds(10);
    day.game.Screenshot("sky-rain");
    EXPECT_NEAR(1, day.game.GetWorld().Find<world::Rain>()->GetTransform().Up().y, 0.001f)
        << "it falls on him, wherever the sun stands";
    auto& body = *day.game.GetWorld().Find<actions::Movement>();
    body.SetLocalPosition({0, 0.9f, -3.9f});
    body.ForceRotateRaw({0, 20, 0});
    day.game.Seconds(2);
    day.game.Screenshot("sky-rain-awning");
    day.SetHour(23);
    // The day passes in steps of 12 minutes with frames between them, not in one leap.
    for (float hour = 0; hour < 24; hour += 0.2f) day.SetHour(hour);
    ASSERT_TRUE(day.game.Until([&] { return std::get<0>(heard->back()) == "Rain.off"; }, 20));
    EXPECT_FALSE(clouds.IsRain());

    // In the evening, too: night falls meanwhile.
    day.SetHour(20);
    day.game.Get<app::StatisticsAdd>().Fire("end.quest.AttackHQ", 1);
    // The last message heard is still "Rain.off" from the first rain, so this can only end with a
    // new one.
    ASSERT_TRUE(day.game.Until([&] { return std::get<0>(heard->back()) == "Rain.on"; }, 20));
    // Only the four hours up to midnight pass here, in steps of 6 minutes, and the rain must end
    // all the same.
    for (float hour = 20; hour < 24; hour += 0.1f) day.SetHour(hour);
    EXPECT_TRUE(day.game.Until([&] { return std::get<0>(heard->back()) == "Rain.off"; }, 20));
}
