// Where quests lead.

#include "engine/scene/Transform.h"
#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/quests/points/IShowQuestPoint.h"
#include "game/quests/points/QuestPoint.h"
#include "game/quests/tracking/QuestTrackManager.h"
#include "game/quests/tracking/TrackSignals.h"
#include "tests/quests/OwnQuests.h"

using namespace quests;

namespace {

std::string Row(const std::string& uid, const std::string& kind, const std::string& steps) {
    return R"({ "Uid": ")" + uid + R"(", "Kind": ")" + kind + R"(", "EndConditions": [)" + steps + "] }";
}
std::string Step(const std::string& event, const std::string& track) {
    return R"({ "Event": ")" + event + R"(", "Count": 1, "Track": ")" + track + R"(" })";
}

struct Pointers : OwnQuests {
    explicit Pointers(const std::string& rows = "") : OwnQuests(rows) {
        Get<markers::RoundPointerFollowWithClick>().Listen(this,
                                                           [this](engine::SceneObject& object, engine::Callback<> tap) {
                                                               followed = object.Name();
                                                               onTap = std::move(tap);
                                                           });
        Get<markers::RoundPointerStopFollow>().Listen(this, [this] { followed = "", onTap = {}; });
    }
    QuestPoint& Point(const std::string& uid, engine::Vector3 at = {}) {
        auto& point = GetWorld().Make(uid + std::to_string(at.x)).Add<QuestPoint>();
        point.Object().SetName(uid);
        point.GetTransform().SetPosition(at);
        point.SetUid(uid);
        return point;
    }
    std::string followed;
    engine::Callback<> onTap;
};

}  // namespace

TEST(Pointers, AStepLeadsToItsPointAndTheNextOneOn) {
    Pointers game(Row("Walk", "Parallel", Step("a", "Well") + "," + Step("b", "Many.Can")) + "," +
                  Row("Side", "Normal", Step("c", "Tent")));
    game.Point("Tent");
    game.Begin("Side");
    EXPECT_EQ("Tent", game.followed);
    game.Begin("Walk");
    EXPECT_EQ("", game.followed) << "the story goes first, and its point isn't there yet";
    QuestPoint& well = game.Point("Well");
    game.Frames(2);
    EXPECT_EQ("Well", game.followed);
    well.Object().SetActive(false), game.Frames(2);
    EXPECT_EQ("", game.followed);
    well.Object().SetActive(true), game.Frames(2);
    EXPECT_EQ("Well", game.followed);

    QuestPoint &far = game.Point("Can", {900, 0, 0}), &near = game.Point("Can", {300, 0, 0});
    far.Object().SetName("Far"), near.Object().SetName("Near");
    game.Happen("a");
    EXPECT_EQ("Near", game.followed);
    QuestPoint& nearest = game.Point("Can", {100, 0, 0});
    game.Frames(2);
    EXPECT_EQ("Can", game.followed) << "with each change he is led to the one that is nearest now";
    near.GetTransform().SetPosition({60, 0, 0}), game.Frames(2);
    EXPECT_EQ("Can", game.followed) << "the other is hardly nearer";
    near.GetTransform().SetPosition({0, 60, 0}), game.Frames(2);
    EXPECT_EQ("Near", game.followed);
    nearest.Object().Destroy(), near.Object().Destroy(), game.Frames(2);
    EXPECT_EQ("Far", game.followed);
    game.Happen("b");
    EXPECT_EQ("Side", *QuestTrackManager::CurrentQuest);
    EXPECT_EQ("Tent", game.followed);
}

TEST(Pointers, ATapBelongsToWhoeverAskedForIt) {
    Pointers game(Row("Fly", "Parallel", Step("a", "Kettle")));
    auto& pointer = game.Get<IShowQuestPoint>();
    game.Point("Kettle"), game.Point("Lever");
    game.Begin("Fly");
    int taps = 0;
    const engine::Callback<> tap{&game, [&] { ++taps; }};
    pointer.FindAndShowPointer({.Uid = "Kettle", .Quest = "Fly", .OnMarkerClick = tap});
    game.onTap();
    EXPECT_EQ(1, taps) << "both lead there: the tap stays";
    pointer.FindAndShowPointer({.Uid = "Lever", .Quest = "Other", .OnMarkerClick = tap});
    EXPECT_EQ("Kettle", game.followed) << "another quest's wish waits";
    pointer.StopShow("Fly");
    pointer.FindAndShowPointer({.Uid = "Lever", .Quest = "Fly"});
    EXPECT_EQ("Lever", game.followed);
    pointer.StopShow("Fly");
    game.Frames(2);
    EXPECT_EQ("Kettle", game.followed) << "tracking's point comes back";
}

TEST(Pointers, ALessonLeadsWhateverBeginsMeanwhile) {
    Pointers game(Row("Tin", "Normal", Step("a", "Shelf")));
    auto& pointer = game.Get<IShowQuestPoint>();
    game.Point("Stones"), game.Point("Shelf");
    pointer.FindAndShowPointer({.Uid = "Stones", .Quest = IShowQuestPoint::Lesson});
    game.Begin("Tin");
    EXPECT_EQ("Stones", game.followed);
    pointer.StopShow(IShowQuestPoint::Lesson), game.Frames(2);
    EXPECT_EQ("Shelf", game.followed);
}

TEST(Pointers, WhoWantsNoLeadHasNoneUntilTheStoryGoesOn) {
    Pointers game(Row("Walk", "Parallel", Step("a", "Npc.Mara") + "," + Step("b", "Well")) + "," +
                  Row("Next", "Parallel", Step("c", "Tent")) + "," + Row("Side", "Normal", Step("d", "Tent")));
    game.Point("Kettle"), game.Point("Well"), game.Point("Tent");
    game.Begin("Side"), game.Begin("Walk");
    game.Get<IShowQuestPoint>().FindAndShowPointer({.Uid = "Kettle", .Quest = "Walk"});
    EXPECT_EQ("Kettle", game.followed);
    const FullInfoQuest walk = game.Quest("Walk");
    game.Get<QuestTrackSignal>().Fire(&walk, walk.CurrentCondition(), QuestTrackSignalAction::StopTrack);
    game.Frames(2);
    EXPECT_EQ("", game.followed);
    game.Happen("a");
    EXPECT_EQ("", game.followed);
    game.KillAndStart();
    EXPECT_EQ("", *QuestTrackManager::CurrentQuest);
    game.Begin("Next");
    EXPECT_EQ("Next", *QuestTrackManager::CurrentQuest);
}

TEST(Pointers, WhoOnlyAsksFindsWhatIsSwitchedOff) {
    Pointers game;
    QuestPoint& map = game.Point("Map");
    map.Object().SetActive(false);
    QuestPoint* found = nullptr;
    game.Get<IShowQuestPoint>().FindPointer(
        {.Uid = "Map", .Quest = "Camp", .Answer = {&game, [&](QuestPoint& point) { found = &point; }}});
    EXPECT_EQ(&map, found);
    EXPECT_EQ("", game.followed);
}
