// The story from Mara's yard to the sluice: build/play/story-*.png. How it comes to the yard is in FirstHour.test.cpp.
// Ways that take minutes are cut short, and so are fights.

#include "tests/support/Story.h"
#include "engine/physics/Physics.h"
#include "engine/render/Text3D.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/assets/AssetsBundlesState.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/save/ChainSaveService.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/MockDataService.h"
#include "game/gunfight/messages/GunFightFlyMessage.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/StackContainer.h"
#include "game/loot/treasures/TreasureComponentMarker.h"
#include "game/npc/dialogs/ModernDialogData.h"
#include "game/player/health/IHealth.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/ModernQuestSaver.h"
#include "game/quests/core/ModernQuestsDb.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/quests/points/QuestPoint.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>
#include <stdexcept>

using namespace engine;

namespace {

// He stands before Mara's yard, with the first act behind him.
void FirstActIsOver(KeyValueStore& store) {
    framework::MockDataService data(store);
    std::vector<chains::ChainSaveValue> chains;
    for (const char* uid : {"Wake", "Wood", "Fire", "Down", "Home", "Boats", "Shallows", "Barge", "Skiff"})
        chains.push_back({.Uid = uid, .ChainStatus = chains::EChainStatus::Finished});
    data.SetList(chains::ChainSaveService::SAVE_KEY, chains);
    std::vector<quests::ModernQuestSaveValue> quests;
    for (const char* uid : {"MoveToPoint", "TakeOff", "Landing", "GasFinder", "Escape"})
        quests.push_back({.Uid = uid, .State = quests::ModernQuestState::Completed, .IsTookReward = true});
    data.SetList(quests::ModernQuestSaver::SAVE_KEY, quests);
    using Place = app::BootstrapSceneState;
    data.SetObject("bootstrapScene", app::BootstrapSceneVo{.zone = Place::DEFAULT_ZONE, .name = Place::DEFAULT_SCENE});
}

struct Hero : RaftPlay {
    Hero() : RaftPlay({.Scene = "Game", .FrameRate = 30, .Saved = FirstActIsOver}) {
        app::AssetsBundlesState::IsLoaded = true;
        Seconds(2);
    }

    // "CureShadow.2": what the story asks for.
    std::string Asked() {
        auto* saver = GetProgram().GetSceneContainer().TryResolve<quests::IModernQuestSaver>();
        if (!saver) return "";  // the scene is on its way
        for (const quests::FullInfoQuest& quest : saver->GetFullInfo())
            if (quest.IsIn(quests::ModernQuestState::Run) && quest.IsOfStory())
                return quest.Uid() + "." + std::to_string(quest.CurrentStep());
        return "";
    }
    // He reads, and takes what is his.
    void Answer() {
        constexpr std::pair<const char*, const char*> windows[] = {{"ModernDialogWindow/Skip", ""},
                                                                   {"ModernDialogWindow/Main/Next", "talk"},
                                                                   {"ModernDialogWindow/Main/Close", ""},
                                                                   {"NotesWindow/Close", "note"},
                                                                   {"ModernQuestsJournal/Main/Close", "diary"},
                                                                   {"QuestDescriptionWindow/Main/Ok", "help"},
                                                                   {"MotionSplashWindow/First/Skip", "prologue"},
                                                                   {"MotionSplashWindow/Second/Skip", ""},
                                                                   {"MotionSplashWindow/Third/Skip", ""},
                                                                   {"FPSTutor/Panel/Pick/Modes/Press", ""},
                                                                   {"FPSTutor/Panel/Pick/Next", ""},
                                                                   {"QuestRewardWindow/Main/Buttons/Take", "prize"}};
        for (bool more = true; std::exchange(more, false);)
            for (const auto& [button, picture] : windows) {
                if (!IsOpen(button)) continue;
                if (*picture && seen.insert(picture + Asked()).second)
                    Seconds(0.7), Screenshot("story-" + std::string(picture) + "-" + Asked());
                if (IsOpen(button)) Tap(button, 0.6);
                more = true;
            }
    }
    // No prize comes amid a fight.
    void EndFight() {
        Get<player::IHealth>().Change(200, "test");
        for (auto* each : Get<enemies::IndependentEnemyCollector>().GetEnemies())
            if (!each->IsDead()) Get<actions::PlayerDoesDamage>().Fire(each->SceneObject(), 2000);
    }
    void IsAsked(const std::string& step, double seconds = 20) {
        const auto isAsked = [&] {
            if (Asked().empty() && world::RecallManager::OnSurface) EndFight();
            return Answer(), Asked() == step;
        };
        if (!Until(isAsked, seconds)) throw std::runtime_error(step + " doesn't come after " + Asked());
        Seconds(1.5), Answer();
        Screenshot("story-" + step);
    }

    void LookAt(Vector3 point) { Player().ForceRotateTo(point), Seconds(0.4); }
    void Stand(Vector3 at, Vector3 lookAt) {
        const auto ground =
            GetWorld().Get<Physics>().Ray({at + Vector3::Up(), -Vector3::Up()}, {.Length = 60, .Triggers = false});
        Player().SetPosition(ground ? ground.Point + Vector3::Up() : at);
        Frames(3);
        LookAt(lookAt);
    }
    Vector3 Point(const std::string& uid) {
        const auto all = GetWorld().Get<quests::CollectorQuestPoints>().GetAll(uid);
        if (all.empty()) throw std::runtime_error("no point " + uid);
        return all[0]->GetTransform().Position();
    }
    void GoTo(const std::string& point, Vector3 from, const std::string& picture = "", Vector3 to = {}) {
        const Vector3 at = Point(point);
        Stand(at + from, at);
        if (!picture.empty()) Seconds(1), Screenshot("story-" + picture);
        Stand(at + to, at + Vector3{0, 0, 3});
        Seconds(0.5);
    }
    void Mend(const std::string& building) {
        const Transform& place = At("OnFoot/Things/Yard/" + building + "/Use/Place").GetTransform();
        Player().SetPosition(place.PointToWorld({0, 1.2f, 0})), LookAt(place.PointToWorld({0, 1, 3}));
        Answer();
        Tap("UIControll/Interaction", 1);
        Screenshot("story-mends-" + building);
        Tap("ModernLongUnlockPanel/Fill");
        Tap("ModernLongUnlockPanel/Open", 2);
        EXPECT_FALSE(IsOpen("QuestRewardWindow")) << building << " rises, and then comes the prize";
        Seconds(3);
    }
    void Carry(const std::map<std::string, int>& things) {  // and nothing else
        items::IStorage& pockets = Get<items::PlayerBackpacksManager>().GetBackpackStorage();
        pockets.Clear(), pockets.Fire();
        for (const auto& [thing, count] : things) Give(thing, count);
    }
    void Happens(const std::string& key, int count = 1) { Get<app::StatisticsAdd>().Fire(key, count), Frames(2); }
    void TakeSkull(const std::string& picture = "") {
        const auto skulls = GetWorld().FindAll<loot::TreasureComponentMarker>();
        if (skulls.empty()) throw std::runtime_error("no skull at " + Asked());
        const Vector3 at = skulls[0]->GetTransform().Position();
        if (!picture.empty())
            Stand(at + Vector3{4, 1, -9}, at + Vector3{0, 1, 0}), Seconds(1), Screenshot("story-" + picture);
        Stand(at + Vector3{0.2f, 0.5f, -1.6f}, at);
        Seconds(1);
        if (!picture.empty()) Screenshot("story-" + picture + "-near");
        Finger().Tap(Vector2{640, 360});
        Seconds(0.5);
        const auto& message = GetWorld().Find<gunfight::GunFightFlyMessage>()->Object();
        const std::string said = message.GetBelow<Text3D>()->Text();
        EXPECT_EQ(picture != "relic", said.ends_with("/5"))
            << said << ": of the skulls he reads how many he has, and how many he can carry";
        Seconds(0.5);
    }
    std::size_t Foes() {
        const auto all = Get<enemies::IndependentEnemyCollector>().GetEnemies();
        return std::ranges::count_if(all, [](const auto* each) { return !each->IsDead(); });
    }
    // All that live there fall; the first one is seen.
    void Beat(const std::string& picture) {
        const auto next = [&]() -> SceneObject* {
            for (auto* each : Get<enemies::IndependentEnemyCollector>().GetEnemies())
                if (!each->IsDead() && (each->GetUid() == "Karsk") == (picture == "karsk")) return each->SceneObject();
            return nullptr;
        };
        SceneObject* enemy = next();
        if (!enemy) throw std::runtime_error("nobody to beat at " + Asked());
        const Vector3 at = enemy->GetTransform().Position();
        Stand(at + Vector3{2, 0.5f, -8}, at + Vector3{0, 1, 0});
        Seconds(0.6), Screenshot("story-" + picture);
        const std::string step = Asked();
        for (int i = 0; enemy && Asked() == step && i < 30; ++i, enemy = next()) {
            Get<player::IHealth>().Change(200, "test");
            Get<actions::PlayerDoesDamage>().Fire(enemy, 2000);
            Seconds(0.3);
        }
    }

    std::set<std::string> seen;  // windows

    void MendTheYard();
    void FindSkulls();
    void FindOren();
    void BreakTheSluice();
};

void Hero::MendTheYard() {
    GoDown("Loc_Base");
    IsAsked("AfterLanding.0");
    Stand({0, 3, -6}, {0, 3, 10});
    IsAsked("RepairWorkbench.0");
    Carry({{"Log", 40}, {"Stone", 20}, {"Rope", 10}, {"Plank", 10}, {"Nails", 10}});
    Mend("Workbench1");
    IsAsked("CraftRope.0");
    Carry({}), Happens("craft.item.Rope", 5);
    IsAsked("CollectForWarehouse.0", 5);
    Carry({{"Log", 40}, {"Stone", 20}, {"Rope", 10}});
    IsAsked("RepairWarehouse.0");
    Mend("Warehouse1");
    IsAsked("JourneyBegins.0");
    Tap("ModernDialogWindowSmall/Map/Button", 2);
    Screenshot("story-map"), PressBack();
    IsAsked("JourneyBegins.1");
    GoDown("Loc_Resources");
    Carry({{"Plank", 20}});
    IsAsked("RepairWatchtower.0");
    GoDown("Loc_Base");
    Carry({{"Log", 40}, {"Stone", 20}, {"Plank", 20}, {"Nails", 20}, {"Rope", 10}, {"CopperIngot", 10}});
    Mend("Watchtower");
    IsAsked("DestroyFence.0");
    Hold("BigAxe");
    GoTo("Fence1", {0, 0, -6}, "fence");
    Beat("fence-gate");
    IsAsked("CureShadow.0");
    Carry({{"Herb", 2}, {"Rag", 1}});
    IsAsked("CureShadow.2");
    GoTo("Soot", {3, 0, -4}, "soot");
    EXPECT_TRUE(Until([&] { return IsOpen("TimelineSkipWindow/Main/Skip"); }, 3))
        << "he gets up, and then comes the prize";
}
void Hero::FindSkulls() {
    IsAsked("SearchHome.0");
    GoDown("Loc_Quest1");
    GoTo("LucyHome", {8, 0, -12}, "house");
    TakeSkull("first-skull");
    IsAsked("SearchHome.2");
    TakeSkull("second-skull"), TakeSkull();
    IsAsked("SearchHome.3");
    GoDown("Loc_Base");
    IsAsked("FirstTreasure.0");
    GoTo("SanctuaryTake", {-2, 0, -9}, "sanctuary");
    IsAsked("FirstTreasure.1");
    GoTo("SanctuaryEnter", {0, 0, -5});
    Seconds(1), Answer();
    if (!IsOpen("TreasuresMainWindow")) Tap("UIControll/Interaction", 1);  // a note that came just then was in its way
    Answer(), Seconds(1.5);                                                // it is explained first
    Screenshot("story-sanctuary-window");
    Tap("TreasuresMainWindow/Main/Buttons/Open", 5);
    Screenshot("story-sanctuary-prize");
    Tap("TreasuresMainWindow/Main/Buttons/Take", 1);
    IsAsked("FirstTreasure.3");
    Carry({{"CopperIngot", 8}});
    IsAsked("FirstTreasure.4");
    Happens("upgrade.Watchtower.2");
    IsAsked("SearchArtifacts.0");
    Happens("open.window.treasure");
    IsAsked("SearchMountain.0");
    GoDown("Loc_Quest1");
    GoTo("SkullPlace", {24, 0, -10}, "mountain");
    Beat("mountain-guards");
    IsAsked("SearchMountain.2");
    TakeSkull("relic");
    IsAsked("StrangeRelic.0");
    GoDown("Loc_Base");
    IsAsked("StrangeRelic.1");
    GoTo("SanctuaryTake", {-2, 0, -9});
    IsAsked("StrangeRelic.2");
    Happens("get.prize.for.treasure");
    IsAsked("SearchFourArtefacts.0");
    GoDown("Loc_Quest1");
    for (const char* picture : {"four-1", "four-2", "four-3", "four-4"}) TakeSkull(picture);
}
void Hero::FindOren() {
    IsAsked("StartFindKidnapped.1");
    GoTo("Trail", {3, 0, -6}, "trail");
    IsAsked("BanditCamp1.0");
    GoDown("Loc_Quest2");
    IsAsked("BanditCamp1.1");
    EXPECT_EQ(6u, Foes()) << "three on the bridge, three who take the toll";
    GoTo("BanditCamp1", {0, 0, -12}, "toll-door", {0, 0, -3});
    IsAsked("BanditCamp1.2");
    Carry({{"Key", 1}});
    IsAsked("BanditCamp1.3");
    Happens("open.BanditCamp1");
    IsAsked("BanditCamp1.4");
    Beat("toll");
    IsAsked("BanditCamp2.0");
    EXPECT_FALSE(IsOpen("Quests/QuestMapPlace")) << "nobody leaves the map about while it is guarded";
    Beat("wells");
    IsAsked("BanditCamp2.1");
    GoTo("QuestMapPlace", {0.6f, 0, -1.8f}, "map-of-wells");
    Happens("close.note.Note_Wells");
    IsAsked("BaseAttack.0");
    GoDown("Loc_Base");
    Seconds(2), Screenshot("story-attack");
    EXPECT_EQ(5u, GetWorld().Get<quests::CollectorQuestPoints>().GetAll("Attackers").size());
    EXPECT_GT(Player().CameraForward().z, 0.9f) << "he sees who comes, and neither the ground nor the gate";
    Beat("attackers");
    IsAsked("BaseAttack.1");
    Happens("use.recall.up");
    IsAsked("GetReadyAttack.0");
    Carry({{"Antidot", 2}, {"Gunpowder", 10}});
}
void Hero::BreakTheSluice() {
    IsAsked("AttackHQ.0");
    GoDown("Loc_Quest3");
    IsAsked("AttackHQ.1");
    EXPECT_EQ(7u, Foes()) << "the six whom it counts, and Karsk";
    Beat("works");
    IsAsked("AttackHQ.2");
    Beat("karsk");
    IsAsked("AttackHQ.3");
    GoTo("Sluice", {3, 0, -9}, "sluice", {0, 0, -1.8f});
    Answer();  // the diary tells about the captain as soon as the fight is over
    LookAt(Point("Sluice"));
    // What the diary says of Karsk opens a breath after the fight.
    EXPECT_TRUE(Until([&] { return Answer(), IsOpen("UIControll/Interaction"); }, 5));
    Screenshot("story-sluice-near");
    Tap("UIControll/Interaction"), Seconds(3.5);
    Screenshot("story-sluice-turned");
    EXPECT_LT(Player().CameraForward().z, -0.9f) << "he sees the lake come, not the post before him";
    const auto isPaid = [&] {
        EndFight();
        return Answer(), quests::QuestsChecker::IsQuestRewarded("AttackHQ");
    };
    EXPECT_TRUE(Until(isPaid, 20));
    EXPECT_TRUE(Until([&] { return IsOpen("NarrativeCard/Skip"); }, 5));
    Seconds(2), Screenshot("story-the-end");
    EXPECT_FALSE(IsOpen("TopAddWindow")) << "the prize waits for the card's end";
    EXPECT_TRUE(Until([&] { return IsOpen("TopAddWindow"); }, 10));
    EXPECT_FALSE(IsOpen("NarrativeCard"));
    Seconds(5), Answer(), Seconds(2);
    Screenshot("story-end");
    EXPECT_LT(Player().CameraForward().z, -0.9f) << "he sees the lake that he has brought home";
    EXPECT_TRUE(At("Sights/Lake/Water").ActiveInScene());
}

}  // namespace

TEST(TheStory, LeadsFromTheYardToTheSluice) {
    Hero hero;
    const auto happened = hero.Hear<app::StatisticsHappened>();
    hero.MendTheYard();
    hero.FindSkulls();
    hero.FindOren();
    hero.BreakTheSluice();
    std::map<std::string, int> told;  // nobody says the same twice
    for (const auto& [key, count] : *happened)
        if (hero.Get<npc::ModernDialogData>().Get(key)) ++told[key];
    for (const auto& [key, times] : told) EXPECT_EQ(1, times) << key;
    EXPECT_EQ("", hero.Complaints());
}

// He throws away all he has, does the last step first, and goes where the quest leads only to be killed there: after each
// step, in the frame after the quest's end, and under its prize. He sees the end, and is paid once for each quest.
TEST(TheStory, LeadsWhoeverDoesAllWrong) {
    Hero hero;
    const auto dublons = [&] { return hero.Get<app::PlayerManager>().GetPlayerJson()->Dublon; };
    const auto again = [&] {
        hero.Frames(1), hero.Kill(), hero.Start(), hero.Frames(1);
        const auto isThere = [&] {
            return hero.GetProgram().GetSceneContainer().TryResolve<quests::IModernQuestSaver>();
        };
        ASSERT_TRUE(hero.Until(isThere, 5));
        app::AssetsBundlesState::IsLoaded = true;
    };
    std::vector<quests::ModernQuest> story;
    for (const quests::ModernQuest& quest : hero.Get<quests::ModernQuestsDb>().GetAll())
        if (!quest.Act.empty() && quest.Act != "Act1") story.push_back(quest);
    for (const quests::ModernQuest& quest : story) {
        SCOPED_TRACE(quest.Uid);
        const auto isAsked = [&] { return hero.Answer(), hero.Asked().starts_with(quest.Uid + "."); };
        ASSERT_TRUE(hero.Until(isAsked, 20)) << hero.Asked();
        hero.Carry({});
        const int before = dublons();
        for (auto step = quest.EndConditions.rbegin(); step != quest.EndConditions.rend(); ++step) {
            if (!step->TrackLocation.empty() && *world::MapLocationManager::CurrentLocation != step->TrackLocation)
                hero.GoDown(step->TrackLocation), hero.Answer();
            hero.Get<player::IHealth>().Change(200, "test");
            if (!hero.Asked().starts_with(quest.Uid + ".")) break;  // the way there has done it
            if (step->Type == quests::EQuestTask::CheckItems)
                hero.Give(step->Event, step->Count);
            else
                hero.Get<app::StatisticsAdd>().Fire(step->Event, step->Count);
            again();
        }
        bool isKilled = false;
        const auto isPaid = [&] {
            if (hero.IsOpen("QuestRewardWindow/Main/Buttons/Take") && !std::exchange(isKilled, true)) again();
            return hero.Answer(), quests::QuestsChecker::IsQuestRewarded(quest.Uid);
        };
        ASSERT_TRUE(hero.Until(isPaid, 20)) << hero.Asked();
        int prize = 0;
        for (const quests::Reward& each : quest.Rewards)
            if (each.Item == "Dublon") prize += each.Quantity;
        EXPECT_EQ(before + prize, dublons());
    }
}
