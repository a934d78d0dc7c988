// A cutscene takes the view, the controls and the way, and gives all of it back, whatever ends it.

#include "engine/container/Requests.h"
#include "engine/render/Camera.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/chains/timelines/ATimelineDirector.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/ui/widgets/Shading.h"
#include "game/world/places/MapLocationSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace chains;
using app::EMechanic;

TEST(StoryDirectors, GiveBackWhatTheyTook) {
    AfterStory game;
    game.Seconds(1);
    const auto sees = [&] { return engine::Camera::Main(game.GetWorld()) != nullptr; };
    const auto isFree = [] { return !app::BlockMechanicsService::IsBlocked(EMechanic::Move | EMechanic::HudButtons); };
    const engine::All<ITimelineDirector> directors(game.GetProgram().GetSceneContainer());
    ASSERT_EQ(5u, directors.size());
    int ended = 0;
    game.Get<TimelineEnd>().Listen(&game, [&](const std::string&) { ++ended; });
    for (ITimelineDirector* director : directors) {
        SCOPED_TRACE(director->Uid());
        for (const bool placeGoes : {false, true}) {
            director->Play();
            game.Seconds(1);
            EXPECT_FALSE(sees());
            placeGoes ? game.Get<world::MapLocationDestroyed>().Fire("Loc_Base") : director->OnEnd();
            game.Frames(2);
            EXPECT_TRUE(sees() && isFree());
            EXPECT_FALSE(game.Get<ui::Shading>().IsBlack());
        }
    }
    EXPECT_EQ(5, ended);
    for (ITimelineDirector* director : directors) director->Play();
    game.Seconds(1);
    game.Kill(), game.Start(), game.Frames(2);
    EXPECT_TRUE(isFree()) << "after a kill";
}
