#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/markers/hud/APointPanel.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointLongUnlocks.h"
#include "game/markers/points/InteractivePointsActivationService.h"
#include "game/markers/points/InteractivePointsData.h"
#include "game/markers/points/InteractivePointsState.h"
#include "game/markers/points/InteractiveTarget.h"
#include "game/ui/support/UIAtlases.h"
#include "game/world/zones/LocationZones.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

using namespace markers;

TEST(PanelParameter, EndsAtItsFirstBlank) {
    const std::vector<std::string> texts{"icon:Axe",    "toolIcon: Big Axe", "recipe:  Late",
                                         "prefab:Wide", "prefab: Small",     "location: Loc_Base"};
    for (const auto& [key, value] : {std::pair{"icon:", ""},
                                     {"toolIcon:", "Big"},
                                     {"recipe:", ""},
                                     {"prefab:", ""},
                                     {"location: ", "Loc_Base"},
                                     {"lookTarget:", ""}})
        EXPECT_EQ(value, PanelParameter::ValueOf(texts, key)) << key;
}

// What the code relies on in the table.
TEST(InteractivePointsTable, NamesOnlyWhatThereIs) {
    engine::Play game{{.Scene = "Game"}};
    const auto& data = game.Get<InteractivePointsData>();
    const auto& texts = game.Get<framework::PlainLocalizationData>();
    auto& resources = game.GetWorld().Get<engine::Resources>();

    const auto& icons = game.GetWorld().Get<ui::UIAtlases>();
    std::set<EInteractiveFocusedType> kinds;
    for (const std::string& panel : data.FocusedPanels()) {
        const auto prefab = resources.Get<engine::Template>(panel);
        ASSERT_TRUE(prefab && prefab->Object().Get<APointPanel>()) << panel;
        kinds.insert(prefab->Object().Get<APointPanel>()->FocusedType);
    }
    for (const InteractivePointRecipeValue& recipe : data.Recipes()) {
        EXPECT_LE(recipe.Requirements.size(), 4u) << recipe.Uid;
        for (const auto& [item, amount, rare] : recipe.Requirements)
            EXPECT_TRUE(game.Get<items::Items>().Contains(item) && amount >= 1) << recipe.Uid << " " << item;
    }

    std::set<std::string> points, keys;
    for (const InteractiveGroupValue& group : data.Groups()) {
        for (const std::string& key : group.ActivateEvents)
            EXPECT_TRUE(keys.insert(key).second) << key << " opens one group only";
        for (const InteractivePointValue& point : group.Points) {
            SCOPED_TRACE(point.Uid);
            EXPECT_TRUE(points.insert(point.Uid).second) << "another one is called so";
            EXPECT_EQ(std::string::npos, point.Uid.find('.'));
            EXPECT_TRUE(kinds.contains(point.FocusedType)) << "no panel";
            const bool isLock = point.FocusedType == EInteractiveFocusedType::LongUnlock;
            const bool isAuto = point.FocusedType == EInteractiveFocusedType::AutoPanel ||
                                point.FocusedType == EInteractiveFocusedType::AutoHintPanel;
            EXPECT_LE(point.FocusDistance, isAuto ? 0 : 50);

            const PanelParameter panel(point.FocusedParameters);
            for (const std::string& text : {panel.Title, panel.Description})
                EXPECT_TRUE(text.empty() || texts.Get(text)) << text;
            for (const std::string& sprite : {point.TeaserIcon, panel.Icon, panel.ToolIcon})
                EXPECT_TRUE(sprite.empty() || icons.GetSpriteWithoutErrorText(sprite)) << sprite;
            EXPECT_FALSE(isLock && texts.Get(point.Uid + ".Name")) << "mending it would raise that building";
            EXPECT_EQ(isLock, data.GetRecipe(panel.Recipe) != nullptr);
            EXPECT_TRUE(!isLock || point.ShowCounter == 1) << "what is mended can't be mended again";
            EXPECT_EQ(point.FocusedType == EInteractiveFocusedType::Teleport,
                      !game.Get<world::LocationZones>().GetZone(panel.Location).empty());
        }
    }
    for (const world::LocationZone& zone : game.Get<world::LocationZones>().GetAll())
        for (const world::LocationInZone& place : zone.Locations) {
            EXPECT_TRUE(points.contains("Travel_" + place.Location)) << place.Location << ": its gate tells nothing";
            EXPECT_EQ(place.Locked, points.contains("Mend_" + place.Location)) << place.Location;
        }
}

TEST(InteractivePointsTable, ItsWordsFitTheirPanels) {
    engine::Play game{{.Scene = "Game"}};
    const auto& data = game.Get<InteractivePointsData>();
    const auto& texts = game.Get<framework::PlainLocalizationData>();
    std::map<EInteractiveFocusedType, engine::SceneObject*> panels;
    for (const std::string& path : data.FocusedPanels()) {
        const auto prefab = game.GetWorld().Get<engine::Resources>().Get<engine::Template>(path);
        engine::SceneObject& panel = engine::Instantiate(game.GetProgram().GetSceneContainer(), prefab->Object(),
                                                         {.Parent = &game.At("InteractivePointPanel")});
        panels[panel.Get<APointPanel>()->FocusedType] = &panel;
    }
    for (const InteractiveGroupValue& group : data.Groups())
        for (const InteractivePointValue& point : group.Points)
            for (const framework::Language language : texts.Languages()) {
                const PanelParameter words(point.FocusedParameters);
                for (const auto& [part, id] : {std::pair{"Title", words.Title}, {"Description", words.Description}}) {
                    if (id.empty() || !texts.Get(id)) continue;  // the table's test names what lacks
                    auto& label = *panels.at(point.FocusedType)->Child(part)->Get<engine::Text>();
                    label.SetText(*texts.Get(id)->Get(language));
                    const engine::Rect room = label.GetRectangle()->LocalRect();
                    EXPECT_LE(label.DrawnSize().x, room.width + 1) << id;
                    EXPECT_LE(label.DrawnSize().y, room.height + 1) << id << " " << label.GetText();
                }
            }
}

TEST(InteractivePoints, OpenAndEndByWhatHappens) {
    engine::Play game{{.Scene = "Game"}};
    InteractivePointsData data;
    ASSERT_TRUE(engine::FromJson(R"({ "_groups": [
        { "Uid": "First", "ActivateEvents": ["come"], "Points": [{ "Uid": "Once", "DeactivateEvents": ["go"] },
                                                                 { "Uid": "Twice", "ShowCounter": 2, "DeactivateEvents": ["go", "blink"] }] },
        { "Uid": "Second", "ActivateEvents": ["come", "blink"], "Points": [{ "Uid": "Blink", "DeactivateEvents": ["blink"] }] }] })",
                                 data));
    engine::Container& services = game.GetProgram().GetSceneContainer();
    const auto state = services.Make<InteractivePointsState>(data);
    const auto points = services.Make<InteractivePointsActivationService>(*state);
    const auto open = [&] {
        std::string all;
        for (const InteractiveGroup& group : state->GetAllGroups())
            for (const InteractivePoint& point : group.Points)
                if (point.IsActive) all += point.Uid() + " ";
        return all;
    };
    for (const auto& [event, all] : {std::pair{"go", ""},
                                     {"come", "Once Twice "},
                                     {"blink", "Once "},
                                     {"come", "Once Twice "},
                                     {"go", ""},
                                     {"come", ""}}) {
        game.Get<app::StatisticsHappened>().Fire(event, 1);
        EXPECT_EQ(all, open()) << event;
    }
    EXPECT_EQ(1, state->TryGetPointByUid("Blink")->ShowCounter) << "it had its showing";
}

TEST(InteractivePoints, AMendedLockHangsNowhereThoughItMayBeShownAgain) {
    AfterStory game;
    game.WaitForRaft();
    const auto targets = game.GetWorld().FindAll<InteractiveTarget>(engine::Inactive::Include);
    const auto free = std::ranges::find_if(targets, [](const auto* each) { return !each->Point; });
    ASSERT_NE(targets.end(), free);
    InteractiveTarget& pump = **free;
    InteractivePointsData data;
    ASSERT_TRUE(
        engine::FromJson(R"({ "_groups": [{ "Uid": "Locks", "ActivateEvents": ["come"], "Points": [
        { "Uid": ")" + pump.Uid() +
                             R"(", "ShowCounter": 3, "DeactivateEvents": ["go"], "FocusedType": "LongUnlock" }] }] })",
                         data));
    engine::Container& services = game.GetProgram().GetSceneContainer();
    const auto state = services.Make<InteractivePointsState>(data);
    const auto points = services.Make<InteractivePointsActivationService>(*state);
    points->RegisterTarget(pump);
    auto& happened = game.Get<app::StatisticsHappened>();
    happened.Fire("come", 1);
    EXPECT_TRUE(pump.Point);
    happened.Fire("go", 1);
    EXPECT_FALSE(pump.Point);
    game.Get<app::StatisticsAdd>().Fire("repair." + pump.Uid(), 1);
    happened.Fire("come", 1);
    EXPECT_FALSE(pump.Point);
}

TEST(InteractivePoints, WhatWasMendedStaysSoThoughItsPriceGrows) {
    engine::Play game{{.Scene = "Game"}};
    const auto& locks = game.Get<InteractivePointLongUnlocks>();
    EXPECT_FALSE(locks.IsDone("RaftEngine", "RaftEngineRecipe"));
    game.Get<app::StatisticsAdd>().Fire("repair.RaftEngine", 1);
    EXPECT_TRUE(locks.IsDone("RaftEngine", "RaftEngineRecipe"));
}
