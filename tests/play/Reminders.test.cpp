// Who folds the game away is called back: on the next evenings, and when his meat is roasted.

#include "engine/device/App.h"
#include "engine/device/Notifications.h"
#include "engine/time/Clock.h"
#include "engine/time/Date.h"
#include "game/app/startup/Loading.h"
#include "game/menus/reminders/PushSystem.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/Stations.h"
#include "game/stations/sequence/ISequenceStationManager.h"
#include "game/stations/windows/StationRecipeSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <map>

using namespace engine;

namespace {

struct Sleeper : AfterStory {
    void Cook(const std::string& uid, const std::string& station, int seconds) {
        auto* fire = Get<stations::StationManager>().InitializeStationInBuilding(uid, station);
        auto& queue = Get<stations::ISequenceStationManager>();
        auto& recipe = const_cast<stations::StationRecipe&>(fire->Recipes().front());
        recipe.Duration = seconds;
        queue.Init(*fire);
        Get<app::StationRecipeSelect>().Fire(recipe);
        queue.StartCookRecipe();
    }
    void GoAwayAt(int hour, int minute) {
        const Date now = GetWorld().GetClock().Now();
        MoveDate(((hour - now.Hour) * 60 + minute - now.Minute) * 60 - now.Second);
        auto& notes = Get<Notifications>();
        Get<App>().Focused.Listen(this, [&](bool focused) {
            if (!focused) Notes = notes.List();
        });
        Left = GetWorld().GetClock().LocalTicks();
        Fold(60);
        Get<App>().Focused.Unlisten(this);
        EXPECT_TRUE(notes.List().empty()) << "he is back";
    }
    Date When(int id) const {
        for (const Notification& note : Notes)
            if (note.Id == id) return Date::Of(note.LocalTicks);
        return {};
    }
    std::vector<Notification> Notes;
    std::int64_t Left = 0;
};

}  // namespace

TEST(Reminders, ComeInTheEveningAndWhenSomethingIsDone) {
    Sleeper game;
    game.WaitForRaft();
    game.Cook("a", "Campfire", 90);
    for (int i = 0; i < 10; ++i)  // they stand idle
        game.Get<stations::StationManager>().InitializeStationInBuilding(std::to_string(i), "Loom");
    game.Cook("b", "Loom", 40);
    game.MoveDate(50);  // the loom is done
    using menus::PushSystem;
    struct Case {
        int hour, minute, daysToFirst;
    };
    for (const Case& each : {Case{9, 30, 0}, {11, 59, 0}, {12, 0, 1}, {23, 0, 1}}) {
        SCOPED_TRACE(each.hour);
        game.GoAwayAt(each.hour, each.minute);
        const int today = Date::Of(game.Left).DayOfYear();
        EXPECT_EQ(today + each.daysToFirst, game.When(PushSystem::FIRST_DAY_ID).DayOfYear());
        EXPECT_EQ(today + each.daysToFirst + 1, game.When(PushSystem::SECOND_DAY_ID).DayOfYear());
        EXPECT_EQ(18, game.When(PushSystem::FIRST_DAY_ID).Hour);
        EXPECT_EQ("Balloon Raft", game.Notes.front().Title);
    }

    game.Cook("c", "Smelter", 7200);
    game.GoAwayAt(23, 30);
    ASSERT_EQ(3u, game.Notes.size());
    EXPECT_EQ(105, game.Notes.back().Id);
    EXPECT_EQ("Smelter", game.Notes.back().Title);
    EXPECT_NE("Exception", game.Notes.back().Text);
    game.Get<app::Loading>().LoadScene("Map");
    game.Seconds(3);
    game.GoAwayAt(23, 40);
    EXPECT_EQ(2u, game.Notes.size()) << "its scene is gone";
}
