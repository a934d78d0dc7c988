// Those who live in the places: build/play/people-*.png. Their signs, their talks, and what the story says.

#include "engine/animation/Animator.h"
#include "engine/animation/Figure.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/input/Keys.h"
#include "engine/render/Camera.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/npc/dialogs/DialogStateChanged.h"
#include "game/npc/dialogs/DialogSystem.h"
#include "game/npc/dialogs/INarrativeCardShowService.h"
#include "game/npc/dormant/NpcEquipmentManager.h"
#include "game/npc/notes/NotesAddSignal.h"
#include "game/npc/spawning/INpcMarkerController.h"
#include "game/npc/spawning/NpcMarkerView.h"
#include "game/npc/spawning/NpcSpawnPointComponent.h"
#include "game/npc/spawning/NpcSpawnSystem.h"
#include "game/npc/spawning/NpcView.h"
#include "game/npc/stories/StoryManager.h"
#include "game/player/health/DamageSignals.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/ViewBindings.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "game/worldmap/base/BaseBuildingEnterPlaceComponent.h"
#include "tests/support/Desk.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace engine;

namespace items {
class BackpackManager;
}

namespace {

struct Guest : AfterStory {
    explicit Guest(const std::vector<std::string>& keys = {"chain.end.Fire"}) {
        GoDown("Loc_Base");
        Tell("location.enter.Loc_Base");
        for (const std::string& key : keys) Tell(key);
        Seconds(0.5);
    }
    void Start() override {  // again, in the yard
        AfterStory::Start();
        Seconds(1.5);
        if (!Find("OnFoot/People")) GoDown("Loc_Base");
        Seconds(0.5);
    }
    void Tell(const std::string& key) { Get<app::StatisticsAdd>().Fire(key, 1); }
    actions::Movement& Body() { return *GetWorld().Find<actions::Movement>(Inactive::Include); }
    npc::NpcView& Who(const std::string& point) {
        return *At("OnFoot/People/" + point).GetBelow<npc::NpcView>(Inactive::Include);
    }
    void StandBefore(const std::string& point, float metres) {
        const Transform& place = At("OnFoot/People/" + point).GetTransform();
        Body().SetPosition(place.PointToWorld({0, 0.1f, metres}));
        LookAt(point);
        Seconds(0.8);
    }
    void LookAt(const std::string& point) {
        Body().ForceRotateTo(Who(point).PlayerPoint().Position() + Vector3{0, point == "Soot" ? 0.3f : 1.1f, 0} -
                             At("OnFoot/People/" + point).GetTransform().Forward() * 1.7f);
    }
    void TalkTo(const std::string& point) {
        StandBefore(point, 2.3f);
        Tap("UIControll/Interaction", 1.3);
        ASSERT_TRUE(IsOpen("DialogWindow"));
    }
    std::string Said() { return At("DialogWindow/Words/Text").Get<Text>()->GetText(); }
    void Skip() { Tap("DialogWindow/Skip", 0.2); }
    void Answer(int number, double then = 1.5) {
        while (!IsOpen("DialogWindow/Answers/1"))
            Tap(IsOpen("DialogWindow/Skip") ? "DialogWindow/Skip" : "DialogWindow/Around", 0.2);
        Tap("DialogWindow/Answers/" + std::to_string(number), then);
    }
    // He sees with his own eyes, and everything answers again.
    void ExpectBodyBack() {
        Seconds(3.2);  // at most as long as a camera may take
        EXPECT_TRUE(Body().Object().ActiveInScene());
        EXPECT_FALSE(IsOpen("DialogWindow"));
        EXPECT_FALSE(Get<npc::DialogSystem>().IsTalk());
        ASSERT_TRUE(Camera::Main(GetWorld()));
        EXPECT_TRUE(Camera::Main(GetWorld())->Object().GetAbove<actions::Movement>());
    }
    int Heard(const std::string& key, const std::vector<std::tuple<std::string, int>>& heard) {
        return static_cast<int>(std::ranges::count(heard, std::tuple(key, 1)));
    }
    void Speak(framework::Language language) {
        Get<framework::ILocalizationLanguage>().SetCurrentLanguage(language);
        Frames(3);
    }
};

}  // namespace

// He turns to her and presses at once: the answer doesn't wait for so many frames.
TEST(People, MaraAnswersOnASlowDeviceToo) {
    Guest game;
    constexpr double slow = 0.12;
    game.StandBefore("Mara", 2.3f);
    game.Body().ForceRotateTo(game.Body().Position() - game.Body().GetTransform().Forward() * 5.f);
    game.Seconds(1);
    game.LookAt("Mara");
    for (int i = 0; i < 3; ++i) game.Frame(slow);
    game.GetWorld().Get<Keys>().Press("E");
    for (int i = 0; i < 10; ++i) game.Frame(slow);
    EXPECT_TRUE(game.IsOpen("DialogWindow"));
}

TEST(People, NoButtonsForFingersFlashUpBeforeATalkOrBehindAWindow) {
    Guest game;
    desk::SitDown(game);
    game.PressBack(), game.Seconds(1);  // whether he leaves
    EXPECT_EQ(2, game.Get<ui::WindowsController>().OpenWindows());
    EXPECT_EQ(0, game.At("UIControll/Jump").Get<Group>()->Alpha());
    game.PressBack(), game.Seconds(1);
    game.Get<ui::Shading>().ShowFromLight({}, 2), game.Seconds(1);
    EXPECT_EQ(0, game.At("UIControll/Jump").Get<Group>()->Alpha());
    game.Seconds(1.5);
    game.StandBefore("Mara", 2.3f);
    game.PressKey("E");
    game.Seconds(0.3);
    ASSERT_TRUE(game.Get<npc::DialogSystem>().IsTalk());
    EXPECT_EQ(0, game.At("UIControll/Jump").Get<Group>()->Alpha());
}

// She bends over her broom, below the eyes of whoever stands too near.
TEST(People, MaraStaysInThePictureOfWhoeverWalksIntoHer) {
    Guest game;
    const Transform& mara = game.At("OnFoot/People/Mara").GetTransform();
    const SceneObject& head = *game.Who("Mara").Object().GetBelow<Figure>()->Bone("Head");
    for (const int side : {0, 90, 180, 310}) {  // her dog sleeps at 270
        game.Body().SetPosition(mara.Position() + Quaternion::Euler(0, side, 0) * Vector3{0, 1, 2.5f});
        game.Seconds(0.3);
        game.Body().ForceRotateTo(mara.Position() + Vector3{0, game.Body().CameraPosition().y, 0});
        game.Finger(2).Down(game.At("UIControll/Stick/Rest"));
        game.Frames(1);
        game.Finger(2).MoveBy({0, 70});
        game.Seconds(1.5);
        game.Finger(2).Up();
        game.Frames(2);
        game.Screenshot("people-near-mara-" + std::to_string(side));
        const Vector3 pixel = Camera::Main(game.GetWorld())->ToScreen(head.GetTransform().Position());
        EXPECT_GT(pixel.y, 60) << side;
        EXPECT_LT(Distance(game.Body().Position().xz(), mara.Position().xz()), 1.6f) << side;
    }
}

TEST(People, StandInNobodysWayWhereABuildingIsUsed) {
    Guest game;
    std::vector<const SceneObject*> people{&game.At("OnFoot/Quests/Sick/Soot")};
    for (const auto* point : game.GetWorld().FindAll<npc::NpcSpawnPointComponent>()) people.push_back(&point->Object());
    const auto uses = game.GetWorld().FindAll<worldmap::BaseBuildingEnterPlaceComponent>(Inactive::Include);
    ASSERT_FALSE(uses.empty());
    for (const SceneObject* each : people)
        for (const auto* use : uses) {
            constexpr float room = 1.2f;
            const Vector2 at = use->GetTransform().Position().xz();
            EXPECT_GT(Distance(at, each->GetTransform().Position().xz()), room) << each->Name() << " at " << use->Uid();
        }
}

TEST(People, MaraIsKnownFromAfarAndTellsHerStory) {
    Guest game;
    for (const auto& [name, metres] : {std::pair("20m", 20.f), {"7m", 6.3f}, {"near", 2.3f}}) {
        game.StandBefore("Mara", metres);
        game.Seconds(1.5);
        game.Screenshots(std::string("people-mara-") + name);
    }
    const auto heard = game.Hear<app::StatisticsHappened>();
    const auto states = game.Hear<npc::DialogStateChanged>();
    game.Tap("UIControll/Interaction", 0.3);
    game.Finger().Tap(game.At("UIControll/Backpack"));
    game.Seconds(1);
    EXPECT_FALSE(game.IsOpen("Backpack")) << "no touch reaches the game meanwhile";
    ASSERT_TRUE(game.IsOpen("DialogWindow"));
    EXPECT_FALSE(game.Who("Mara").Marker()->Object().Child("Face")->Active()) << "signs would stand before faces";
    game.Seconds(0.3);
    EXPECT_GT(game.At("DialogWindow/Words/Text").Get<Text>()->ShownCharacters(), 0) << "it is typed";
    game.Seconds(1.2);
    EXPECT_EQ(-1, game.At("DialogWindow/Words/Text").Get<Text>()->ShownCharacters());
    const std::string first = game.Said();
    game.Seconds(0.8);
    EXPECT_EQ(first, game.Said()) << "he reads on";
    game.Seconds(2);
    EXPECT_NE(first, game.Said());
    game.Skip();
    game.Seconds(0.5);
    game.Screenshots("people-mara-talk");
    game.Speak(framework::Language::Russian);
    game.Answer(1, 0.3);  // who are they?
    game.Skip();
    game.Screenshots("people-mara-talk-ru");
    game.Speak(framework::Language::English);
    EXPECT_EQ(1, game.Heard("Mara.MaraWelcome.Who", *heard));
    game.Answer(1, 0.5);
    EXPECT_EQ(0, game.Heard("Mara.MaraDrainers.Thanks", *heard)) << "not in the dark";
    game.Seconds(0.7);
    EXPECT_EQ(1, game.Heard("Mara.MaraDrainers.Thanks", *heard));
    game.ExpectBodyBack();
    EXPECT_EQ(npc::EDialogState::Begin, std::get<0>(states->front()));
    EXPECT_EQ(1, std::ranges::count(*states, std::tuple(npc::EDialogState::End)));
    game.Screenshot("people-mara-after");

    game.TalkTo("Mara");
    EXPECT_NE(first, game.Said()) << "she has said that";
}

TEST(People, WhoMendsBeforeSheAsksIsThanked) {
    for (const bool isMended : {false, true}) {
        SCOPED_TRACE(isMended);
        Guest game({"end.quest.RepairWorkbench"});
        if (isMended) game.Tell("repair.House");
        game.Seconds(isMended ? 10 : 0);  // it rises
        const auto heard = game.Hear<app::StatisticsHappened>();
        game.TalkTo("Mara");
        const std::string asks = game.Get<framework::LocalizationManager>().Get("Talk.AskRepairHouse.1");
        EXPECT_EQ(!isMended, game.Said() == asks);
        game.PressBack();
        ASSERT_TRUE(game.IsOpen("DialogWindow/Answers/1")) << "the back key hurries her words";
        game.PressBack();
        game.ExpectBodyBack();
        EXPECT_EQ(isMended, game.Heard("Npc.RepairHouse", *heard)) << "the prize is his, but he is bound to nothing";
    }
}

TEST(People, WhoTapsOnToHurryTheWordsAcceptsNothingUnread) {
    Guest game({"end.quest.RepairWorkbench"});
    game.TalkTo("Mara");
    game.PressBack();
    const Vector2 accept = Finger::PlaceOf(game.At("DialogWindow/Answers/1"));
    game.PressBack();
    game.ExpectBodyBack();
    game.TalkTo("Mara");
    const auto heard = game.Hear<app::StatisticsHappened>();
    for (int i = 0; i < 3; ++i) game.Finger().Tap(accept), game.Seconds(0.2);
    EXPECT_TRUE(game.IsOpen("DialogWindow/Answers/1"));
    game.Seconds(0.3);
    game.Finger().Tap(accept), game.Seconds(1.5);
    EXPECT_EQ(1, game.Heard("Npc.RepairHouse", *heard)) << "now he means it";
}

TEST(People, AKeyHurriesTheWordsAndGivesAnAnswerOnlyWhereThereIsOne) {
    for (const auto& [key, isLone] : {std::pair{"Space", true}, {"Space", false}, {"E", true}, {"E", false}}) {
        SCOPED_TRACE(key);
        Guest game(isLone ? std::vector<std::string>{} : std::vector<std::string>{"chain.end.Fire"});
        game.TalkTo("Mara");
        for (int i = 0; i < 8; ++i) game.PressKey(key), game.Seconds(0.7);
        EXPECT_EQ(!isLone, game.IsOpen("DialogWindow/Answers/1"));
    }
}

TEST(People, SootIsAskedByATapAndByKeys) {
    Guest game({"end.quest.CureShadow"});
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("TimelineSkipWindow/Main/Skip"); }, 3)) << "he got up";
    game.Tap("TimelineSkipWindow/Main/Skip", 2);
    while (game.Has("Meat"))
        game.Get<items::PlayerBackpacksManager>().GetLargeBackpack().Remove(items::ThingType("Meat"));
    EXPECT_FALSE(game.IsOpen("OnFoot/Quests/Sick/Soot")) << "he is well again";
    game.StandBefore("Soot", 2.3f);
    game.Finger().Tap(Finger::PlaceOf(game.Who("Soot").Object()));
    game.Seconds(1.5);
    ASSERT_TRUE(game.IsOpen("DialogWindow"));
    game.PressKey("Space");
    game.Seconds(0.5);
    game.Screenshot("people-soot");
    game.PressKey("1");
    game.Seconds(0.3);
    const std::string sniffs = game.Said();
    game.PressKey("Space"), game.Seconds(0.3);
    game.PressBack();  // the last answer that ends it
    game.Seconds(1.5);
    game.ExpectBodyBack();

    game.Give("Meat", 2);
    game.TalkTo("Soot");
    game.Answer(1, 0.5);
    EXPECT_NE(sniffs, game.Said());
    EXPECT_EQ(2, game.Has("Meat")) << "he hasn't answered yet";
    game.Kill();
    game.Start();
    EXPECT_EQ(2, game.Has("Meat"));
    game.TalkTo("Soot");
    game.Answer(1, 0.5);
    game.Answer(1, 0.5);
    EXPECT_EQ(2, game.Has("Meat"));
    game.Until([&] { return game.Has("Meat") == 1; }, 2);
    game.Frames(1);
    game.Kill();
    game.Start();
    EXPECT_EQ(1, game.Has("Meat"));
    EXPECT_TRUE(game.Who("Soot").HasDialogs) << "he stands where he stood";
}

// Whatever comes between, body, camera, signs and controls come back, once.
TEST(People, ATalkAlwaysEnds) {
    const std::pair<const char*, std::function<void(Guest&)>> ends[] = {
        {"a root window",
         [](Guest& g) {
             g.Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("InventoryInfoNEW");
         }},
        {"all windows close", [](Guest& g) { g.Get<ui::OnBackFull>().Fire(); }},
        {"he goes up", [](Guest& g) { g.Get<world::RecallManager>().ReturnToRaft(); }},
        {"the speaker goes", [](Guest& g) { g.At("OnFoot/People/Mara").SetActive(false); }}};
    for (const auto& [name, end] : ends)
        for (const double when : {0.5, 1.6, 3.0}) {  // in the first fade, as she speaks, in the last one
            SCOPED_TRACE(name + std::string(" after ") + std::to_string(when));
            Guest game(std::vector<std::string>{});
            const auto states = game.Hear<npc::DialogStateChanged>();
            game.StandBefore("Mara", 2.3f);
            game.Tap("UIControll/Interaction", std::min(when, 1.5));
            if (when > 2) game.Answer(1, 0.4);
            end(game);
            game.Seconds(1);
            game.Get<ui::OnBackFull>().Fire();
            game.Seconds(1.5);
            game.Get<ui::OnBackFull>().Fire();
            game.ExpectBodyBack();
            EXPECT_EQ(1, std::ranges::count(*states, std::tuple(npc::EDialogState::End)));
        }
}

TEST(People, AnAnswerMayOpenAnotherWindow) {
    Guest game;
    game.Get<app::StatisticsHappened>().Listen(&game, [&](const std::string& key, int) {
        if (key == "Mara.MaraWelcome.Who")
            game.Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("InventoryInfoNEW");
    });
    game.TalkTo("Mara");
    game.Answer(1, 0.5);
    EXPECT_TRUE(game.IsOpen("Backpack"));
    game.Get<ui::OnBackFull>().Fire();
    game.ExpectBodyBack();
    EXPECT_TRUE(game.Who("Mara").Marker()->Object().Child("Face")->Active()) << "her sign is back";
}

TEST(People, WhoDiesWhileTheyTalkCanComeBackToThem) {
    for (const double when : {0.5, 1.6, 3.0}) {
        SCOPED_TRACE(when);
        Guest game(std::vector<std::string>{});
        const auto states = game.Hear<npc::DialogStateChanged>();
        const auto deaths = game.Hear<app::Die>();
        game.StandBefore("Mara", 2.3f);
        game.Tap("UIControll/Interaction", std::min(when, 1.5));
        if (when > 2) game.Answer(1, 0.4);
        game.Get<app::Damage>().Fire(false, "Hunger", 1000);
        game.Seconds(4);
        ASSERT_EQ(1u, deaths->size());
        EXPECT_EQ(1, std::ranges::count(*states, std::tuple(npc::EDialogState::End)));
        EXPECT_FALSE(game.IsOpen("DialogWindow"));
        game.Tap("StatisticsWindow2/Free/Go", 3);
        game.Get<ui::OnBackFull>().Fire();  // no video
        game.Seconds(0.5);
        game.TalkTo("Mara");
    }
}

TEST(People, AQuestLeadsToThem) {
    Guest game(std::vector<std::string>{});
    int followed = 0;
    game.Get<markers::RoundPointerFollow>().Listen(&game, [&](SceneObject&, bool) { ++followed; });
    const auto left = game.Hear<markers::RoundPointerStopFollow>();
    auto& signs = game.Get<npc::INpcMarkerController>();
    signs.ShowQuestMarker("Oren", true);
    EXPECT_EQ(0, followed);
    game.Tell("start.quest.RepairWatchtower");
    game.Seconds(0.5);
    EXPECT_EQ(1, followed) << "he has come meanwhile";
    game.StandBefore("Oren", 17);
    game.Seconds(9);  // Oren has said something by then
    game.Screenshots("people-quest-mark");
    game.Tell("start.quest.StartFindKidnapped");
    game.Seconds(0.3);
    EXPECT_EQ(1u, left->size()) << "nobody leads to who has gone";

    game.Get<npc::NpcSpawnSystem>().AddNpc(game.Who("Mara"));
    signs.ShowQuestMarker("Mara", true), signs.ShowQuestMarker("Mara", false);
    EXPECT_EQ(2, followed);
    EXPECT_EQ(2u, left->size());
    game.StandBefore("Mara", 2.3f);
    const auto states = game.Hear<npc::DialogStateChanged>();
    game.Who("Mara").Click(false), game.Who("Mara").Click(false);
    EXPECT_EQ(1u, states->size()) << "one talk at a time";
}

TEST(People, TheStorySpeaks) {
    AfterStory game;
    game.Seconds(1.5);
    const auto heard = game.Hear<app::StatisticsHappened>();
    const auto tell = [&](const char* key) { game.Get<app::StatisticsAdd>().Fire(key, 1); };
    const auto ended = [&](const char* uid) {
        return std::ranges::count(*heard, std::tuple(std::string("dialog.close.") + uid, 1));
    };
    tell("start.quest.TakeOff");
    game.Seconds(3);
    game.Screenshots("people-banner");
    EXPECT_EQ("Pell", game.At("ModernDialogWindowSmall/Normal/Name/Text").Get<Text>()->GetText());
    tell("start.quest.Landing");
    EXPECT_EQ(1, ended("TakeOff")) << "another one took its place";
    game.Tap("ModernDialogWindowSmall/Normal/Close", 2);
    EXPECT_EQ(1, ended("Landing"));
    for (const bool isFading : {false, true}) {
        tell("start.quest.Landing"), game.Seconds(1);
        ASSERT_TRUE(game.IsOpen("ModernDialogWindowSmall/Normal"));
        if (isFading) game.Tap("ModernDialogWindowSmall/Normal/Close");
        game.PressBack();
        EXPECT_FALSE(game.IsOpen("ModernDialogWindowSmall"));
        EXPECT_EQ(1, game.Get<ui::WindowsController>().OpenWindows()) << "he meant no more than the words";
    }

    game.Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("InventoryInfoNEW");
    game.Seconds(0.5);
    tell("start.quest.GasFinder"), tell("start.quest.BaseAttack");
    game.Seconds(1);
    EXPECT_FALSE(game.IsOpen("ModernDialogWindowSmall")) << "it waits for the open world";
    EXPECT_EQ(1, ended("GasFinder"));
    game.Tap("Backpack/Main/Close", 0.5);
    EXPECT_TRUE(game.IsOpen("ModernDialogWindowSmall"));
    game.Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("InventoryInfoNEW");
    game.Seconds(6);
    EXPECT_FALSE(game.IsOpen("ModernDialogWindowSmall")) << "it covers no window";
    game.Tap("Backpack/Main/Close", 0.5);
    EXPECT_TRUE(game.IsOpen("ModernDialogWindowSmall")) << "he can read on";
    EXPECT_FALSE(game.Until([&] { return ended("BaseAttack"); }, 4.5)) << "it went on without him";
    EXPECT_TRUE(game.Until([&] { return ended("BaseAttack"); }, 4)) << "by itself";

    tell("start.quest.CureShadow");
    EXPECT_FALSE(game.Until([&] { return game.IsOpen("ModernDialogWindow"); }, 5)) << "the dog is well";
    EXPECT_EQ(1, ended("CureShadow"));
    tell("start.quest.StartFindKidnapped"), tell("end.quest.StartFindKidnapped");
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("ModernDialogWindow"); }, 5)) << "he hears who is gone, if late";
    for (int lines = 0; lines < 2; ++lines) game.PressBack(), game.Seconds(0.5);
    EXPECT_EQ(1, ended("StartFindKidnapped"));

    int times = 0;
    const auto cover = [&] {
        game.Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("InventoryInfoNEW");
        game.Seconds(0.5);
    };
    const auto asks = [&] { tell("start.quest.DestroyFence"); };
    for (const auto& begin : std::initializer_list<std::function<void()>>{
             asks, [&] { cover(), asks(); }, [&] { asks(), game.Seconds(0.5), cover(); }}) {
        begin();
        tell("end.quest.DestroyFence");  // what it asks for is done before he has read it
        if (game.Get<ui::WindowsController>().OpenWindows() > 1) game.Tap("Backpack/Main/Close", 0.5);
        game.Seconds(0.1);
        EXPECT_FALSE(game.IsOpen("ModernDialogWindowSmall"));
        EXPECT_EQ(++times, ended("DestroyFence"));
    }

    tell("start.quest.JourneyBegins");
    EXPECT_FALSE(game.Until([&] { return game.IsOpen("ModernDialogWindow"); }, 1)) << "he has just closed a window";
    game.Seconds(2.3);
    game.Screenshots("people-words");
    game.Tap("ModernDialogWindow/Main/Next", 0.5);
    game.Tap("ModernDialogWindow/Skip", 0.3);
    game.Get<ui::OnBackFull>().Fire();
    game.Seconds(0.5);
    EXPECT_EQ(1, ended("JourneyBegins")) << "however it went";
    game.Screenshots("people-map");
    ASSERT_TRUE(game.IsOpen("ModernDialogWindowSmall/Map"));
    game.Get<ui::Shading>().ShowFromLight({}, 0.5f);
    game.Seconds(0.2);
    EXPECT_FALSE(game.IsOpen("ModernDialogWindowSmall")) << "it would shine in the dark";
    game.Seconds(0.5);
    EXPECT_TRUE(game.IsOpen("ModernDialogWindowSmall/Map"));
    game.Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("InventoryInfoNEW");
    game.Seconds(3);
    game.Tap("Backpack/Main/Close", 8);
    game.Tap("ModernDialogWindowSmall/Map/Button", 1);
    EXPECT_EQ(1, ended("OpenMap"));
    EXPECT_TRUE(game.IsOpen("AreasMapWindow"));
    game.Get<ui::OnBackFull>().Fire();

    int cards = 0;
    const auto card = [&] {
        game.Get<npc::INarrativeCardShowService>().Show("Chapter.1", "Chapter.1.Name", {&game, [&] { ++cards; }});
        game.Seconds(1.8);
    };
    card();
    game.Screenshots("people-card");
    game.Tap("NarrativeCard/Skip", 0.5);
    EXPECT_EQ(1, cards);
    card();
    game.Seconds(4);
    EXPECT_EQ(2, cards);
    EXPECT_FALSE(game.IsOpen("NarrativeCard"));
}

TEST(People, WordsAreHurriedWhileAnotherThumbRests) {
    Guest game;
    game.TalkTo("Mara");
    const auto isTyped = [&] { return game.At("DialogWindow/Words/Text").Get<Text>()->ShownCharacters() == -1; };
    game.Skip();
    game.Tap("DialogWindow/Around", 0.2);  // the next line
    game.Finger(1).Down({500, 60});
    game.Frames(2);
    ASSERT_FALSE(isTyped());
    game.Skip();
    EXPECT_TRUE(isTyped());
}

TEST(People, WhoPressesOnAtTheEndHearsNothingTwice) {
    Guest game;
    game.TalkTo("Mara");
    game.Get<npc::DialogSystem>().EndDialog({});
    const auto isTalk = [&] { return game.Get<npc::DialogSystem>().IsTalk(); };
    ASSERT_TRUE(game.Until([&] { return !isTalk(); }, 5));
    game.PressKey("E");
    game.Seconds(1);
    EXPECT_FALSE(isTalk());
    game.PressKey("E");
    game.Seconds(1);
    EXPECT_TRUE(isTalk());
}

TEST(People, ANoteWaitsUntilItIsRead) {
    AfterStory game;
    game.Seconds(1.5);
    game.Get<npc::NotesAddSignal>().Fire("Note_Sluice", false);
    game.Frames(1);
    game.Kill();
    game.Start();
    game.Seconds(4);
    ASSERT_TRUE(game.IsOpen("NotesWindow"));
    game.Screenshots("people-note");
    EXPECT_EQ("Drawing in flour", game.At("NotesWindow/Note/Name").Get<Text>()->GetText());
    const auto heard = game.Hear<app::StatisticsHappened>();
    game.Tap("NotesWindow/Close", 0.3);
    EXPECT_EQ(1, std::ranges::count(*heard, std::tuple(std::string("close.note.Note_Sluice"), 1)));
    game.Kill();
    game.Start();
    game.Seconds(3);
    EXPECT_FALSE(game.IsOpen("NotesWindow"));
}

TEST(People, ComeWithTheirIsletAndGoWithIt) {
    AfterStory game;
    game.Seconds(1.5);
    game.Get<app::StatisticsAdd>().Fire("location.enter.Loc_Base", 1);
    SceneObject& islet = game.At("Raft").AddChild("Islet");
    islet.AddChild("Point").Add<npc::NpcSpawnPointComponent>().Uid = "Mara_House";
    game.Get<world::IslandSpawned>().Fire(islet);
    EXPECT_TRUE(islet.GetBelow<npc::NpcView>());
    islet.Destroy();
    game.Frames(2);
    EXPECT_FALSE(game.Get<npc::INpcMarkerController>().TryGetMarker("Mara"));
}

// What nothing in the game asks for yet.
TEST(People, CanBeDressedAndArmed) {
    AfterStory game;
    game.Seconds(1.5);
    const auto original = game.GetWorld().Get<Resources>().Get<Template>("Npc/Equipped");
    SceneObject& man =
        Instantiate(game.GetProgram().GetSceneContainer(), original->Object(), {.Parent = &game.At("Raft")});
    auto& equipment = game.Get<npc::NpcEquipmentManager>();
    equipment.Equip(man, {"NomadHat"}, "WoodenSpear");
    EXPECT_TRUE(man.Get<Figure>()->Part("Wrap")->Active());
    EXPECT_TRUE(man.Get<Figure>()->Part("Pants")->Active()) << "the usual";
    EXPECT_TRUE(man.Get<Animator>()->Get<bool>("Spear"));
    const SceneObject* spear = man.Get<npc::NpcWeaponEquipment>()->GetCurrentWeapon();
    ASSERT_TRUE(spear);
    equipment.Equip(man, {"ScoutHat"}, " ");
    EXPECT_FALSE(spear->Active()) << "still in his hand";
    EXPECT_FALSE(man.Get<Animator>()->Get<bool>("Spear"));
    EXPECT_EQ(std::vector<std::string>{"ScoutHat"}, equipment.GetMyCloth(man));
}

TEST(People, StoriesAreToldInPictures) {
    const std::map<std::string, std::string> rows{{"Stories", R"({ "_stories": [{ "Uid": "Flood", "Steps": [
        { "Uid": "A", "Icon": "Note_Oren" }, { "Uid": "B", "Icon": "Note_Wells" }] }] })"}};
    const OwnTables tables(rows);
    AfterStory game({.Scene = "Game", .Content = tables});
    game.Seconds(1.5);
    Container& container = game.GetProgram().GetSceneContainer();
    container.Declare<npc::StoryStart>();
    container.Bind<npc::Stories>();
    container.Bind<npc::StoryManager>();
    container.Bind<npc::StorieWindowManager>();
    container
        .BindFrom<npc::StorieWindowView>([](const Request& request) {
            return static_cast<npc::StorieWindowView*>(ui::MakeView(request.container,
                                                                    request.container.Resolve<ui::UiHudInvisible>(),
                                                                    "Storie", IdOf<npc::StorieWindowView>()));
        })
        .Single();
    auto& stories = game.Get<npc::StoryManager>();
    const auto open = [&](const char* uid) {
        game.Get<npc::StoryStart>().Fire(uid);
        for (int i = 0; i < 95; ++i) game.Frames(1), stories.Step();
        game.Seconds(0.5);
    };
    for (int time = 0; time < 2; ++time) {  // anew each time
        open("Flood");
        EXPECT_TRUE(game.IsOpen("Storie/Main/Next"));
        game.Tap("Storie/Main/Next");
        EXPECT_TRUE(game.IsOpen("Storie/Main/Continue"));
        game.Screenshot("people-story");
        game.PressBack();
        game.Seconds(0.5);
    }
    open("Nothing");
    EXPECT_FALSE(game.IsOpen("Storie"));
}
