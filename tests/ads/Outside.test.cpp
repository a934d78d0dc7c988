// What the makers of the game hear without anybody asking.

#include "engine/scene/Templates.h"
#include "game/ads/analytics/AnalyticsController.h"
#include "game/ads/attribution/AttributionAnalyticsController.h"
#include "game/ads/privacy/ConsentManagers.h"
#include "game/ads/privacy/ConsentProxy.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace engine;

namespace {

std::vector<std::string> Told(Play& game, const std::string& event) {
    std::vector<std::string> told;
    for (const auto& each : game.Events())
        if (each.Name == event) told.push_back(each.Data.Text());
    return told;
}

}  // namespace

TEST(Outside, EachThirdStartIsAConversion) {
    Play game({.Scene = "Map"});
    for (int start = 1; start <= 7; ++start) {
        EXPECT_EQ(start % 3 == 0, !Told(game, "conversion").empty()) << start;
        game.Quit(), game.Start();
    }
}

TEST(Outside, HearsOfErrorsUnderTheirTag) {
    Play game({.Scene = "Map"});
    const std::pair<const char*, const char*> cases[]{{"[Shop] no such box", R"({"[Shop] ":"no such box"})"},
                                                      {"no such box", R"({"no such box":""})"},
                                                      {"[Shop", R"({"[":"[Shop"})"},
                                                      {"[Shop]", R"({"[Shop]":""})"}};
    const std::size_t before = Told(game, "debug.log.error").size();
    for (const auto& [text, expected] : cases) {
        LogError(text), LogWarning(text);
        EXPECT_EQ(expected, Told(game, "debug.log.error").back());
    }
    EXPECT_EQ(before + std::size(cases), Told(game, "debug.log.error").size());
}

TEST(Outside, IsToldOnceARunThatTheProgramWasOpened) {
    Play game({.Scene = "Map"});
    game.Seconds(1);
    game.Get<ads::AttributionAnalyticsController>().Start();
    EXPECT_EQ((std::vector<std::string>{R"({"start":"q7wm2rtx9kzd"})", R"({"event":"v3tq8a"})"}),
              Told(game, "attribution"));
}

TEST(Outside, AsksForConsentStepByStep) {
    using Mock = ads::MockConsentManager;
    for (const auto& [answers, expected] : {std::pair(Mock::MockInitData{}, true),
                                            {{.UpdateResult = false}, false},
                                            {{.LoadResult = false}, false},
                                            {{.ShowResult = false}, false}}) {
        Mock manager(answers);
        ads::ConsentProxy proxy(manager);
        std::vector<bool> told;
        proxy.ExecuteAll({&proxy, [&](bool agreed) { told.push_back(agreed); }});
        EXPECT_EQ(std::vector{expected}, told);
    }
}
