// What nothing in the game opens yet works all the same.

#include "engine/gui/Layouts.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/ScrollView.h"
#include "engine/gui/Text.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/quests/dormant/HudQuestButtons.h"
#include "game/quests/executors/FinderForTutorialComponents.h"
#include "game/quests/hints/EndQuestHint.h"
#include "tests/quests/OwnQuests.h"

using namespace quests;

namespace {

struct Dormant : OwnQuests {
    Dormant()
        : OwnQuests(
              R"({ "Uid": "Feast", "Kind": "Normal", "KindByReward": "DoubleReward", "EndConditions": [{ "Event": "feast", "Count": 1 }] })") {
        WaitForRaft();
    }
    template <class View>
    View& Show(const std::string& window) {
        const auto look = GetWorld().Get<engine::Resources>().Get<engine::Template>("Windows/" + window);
        engine::SceneObject& object =
            engine::Instantiate(GetProgram().GetSceneContainer(), look->Object(), {.Parent = &At("PlayerScreen")});
        Frames(2);
        return *object.Get<View>();
    }
};

}  // namespace

TEST(DormantQuestViews, AButtonForEachQuestCallsUntilItIsPressed) {
    Dormant game;
    auto& panel = game.Show<UIHudQuestPanel>("QuestButton");
    std::vector<std::string> clicked;
    panel.Listen({&game, [&](const std::string& uid) { clicked.push_back(uid); }}, {});
    for (const char* uid : {"A", "B", "C", "D", "E"}) panel.Add(uid, "Star");
    panel.Remove("B"), panel.Add("F", "Star");
    for (const char* button : {"1", "2"}) panel.Object().Child(button)->Get<UIQuestButton>()->Click();
    EXPECT_EQ((std::vector<std::string>{"A", "F"}), clicked) << "the first that is free";

    auto& one = game.Show<UINewHudQuestPanel>("NewQuestButton");
    auto& counter = *one.Object().Child("Quest/Counter")->Get<engine::Text>();
    one.SetCounter(2, 5);
    EXPECT_EQ("2/5", counter.GetText());
    one.SetCounter(3, 0);
    EXPECT_EQ("", counter.GetText());
}

TEST(DormantQuestViews, AnEndedQuestLeadsToItsPrize) {
    Dormant game;
    auto& view = game.Show<EndQuestHintView>("EndQuestHint");
    const auto manager = game.GetProgram().GetSceneContainer().Make<EndQuestHintManager>(view);
    game.Begin("Feast"), game.Happen("feast");
    game.Tap("EndQuestHint/Take", 1);
    EXPECT_TRUE(game.IsOpen("ModernQuestsJournal"));
}

TEST(DormantQuestViews, WhoLooksAtTheLatestLineGoesOnDoingSo) {
    Dormant game;
    auto& list =
        engine::Instantiate(game.GetWorld().Get<engine::Resources>().Get<engine::Template>("Kit/List")->Object(),
                            {.Parent = &game.At("PlayerScreen")});
    auto& scroll = *list.Get<engine::ScrollView>();
    list.Add("ScrollDown");
    const auto grow = [&] {
        for (int i = 0; i < 30; ++i)
            scroll.Content()->Object().AddChild("Line").GetRectangle()->SetHeight(80), game.Frames(3);
    };
    grow();
    EXPECT_NEAR(0, scroll.Position().y, 0.01);
    scroll.SetVerticalPosition(1), game.Frames(3);
    grow();
    EXPECT_GT(scroll.Position().y, 0.3) << "he reads further up";
}

TEST(DormantQuestViews, AFinderAnswersOnce) {
    Dormant game;
    int found = 0;
    game.Get<FinderForTutorialComponents>().SetMarkerWait("Bell", {&game, [&](TutorialComponent&) { ++found; }});
    for (int i = 0; i < 2; ++i) game.GetWorld().Make("Bell").Add<TutorialComponent>().Uid = "Bell";
    game.Seconds(1);
    EXPECT_EQ(1, found);
}
