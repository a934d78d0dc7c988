// Our other games: what the server tells is taken with care.

#include "engine/render/Texture.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/storage/Files.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/web/Web.h"
#include "game/app/settings/Links.h"
#include "game/framework/localization/Language.h"
#include "game/menus/promotion/CrossPromoManager.h"
#include "game/menus/promotion/CrossPromoObject.h"
#include "game/menus/promotion/CrossPromoWindowManager.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace menus;

TEST(Promotion, TakesOnlyWhatItCanUse) {
    PromotionManifest manifest;
    EXPECT_TRUE(manifest.Parse(R"({"Frequency":3,"Apps":[
        {"Package":"a","Link":"file:///etc/passwd","AppItems":[{"Language":"en","Picture":"../saves.db"},{"Language":"Ru","Picture":"boat"}]},
        {"Package":"b","AppItems":[{"Picture":"/x"}]}]})"));
    EXPECT_EQ("1.0", manifest.Ver);
    ASSERT_EQ(1u, manifest.Apps.size());
    EXPECT_EQ("", manifest.Apps[0].Link);
    EXPECT_EQ("boat", manifest.Apps[0].In(framework::Language::French).Picture);
    for (const char* useless :
         {"", "oh", "{}", R"({"Frequency":3,"Apps":[]})", R"({"Frequency":0,"Apps":[{"AppItems":[{"Picture":"x"}]}]})",
          R"({"Frequency":3,"Apps":[{"Package":"a"}]})"})
        EXPECT_FALSE(manifest.Parse(useless)) << useless;
    using enum framework::Language;
    for (const auto& [name, language] :
         {std::pair("es", Estonian), {"Sp", Spanish}, {"vietnamese", English}, {"", English}})
        EXPECT_EQ(language, LanguageFromName(name)) << name;
}

TEST(Promotion, OffersAGameAtEachThirdChance) {
    Play game({.Scene = "Map"});
    game.Seconds(1);
    game.GetWorld().Get<Resources>().Table<app::Links>("Links")->Promotion = "http://games.test/";
    int pictures = 0;
    game.Get<Web>().Serve("http://games.test/", [&](const WebRequest& request) {
        const bool isPicture = request.Url.ends_with(".png");
        pictures += isPicture;
        return WebAnswer{.Outcome = WebAnswer::End::Answered,
                         .Status = 200,
                         .Body = isPicture ? Texture(4, 4).ToPng() : R"({"Ver":"2","Frequency":3,
            "Apps":[{"Package":"boat","Link":"https://boat.test","Impressions":1,"AppItems":[{"Language":"English","Picture":"boat","Title":"Boat"}]}]})"};
    });
    auto bring = [&] {
        auto& object = game.GetWorld().Make("Promotion", false);
        object.Add<CrossPromoManager>();
        Inject(game.GetProgram().GetSceneContainer(), object);
        object.SetActive(true);
        return game.Until([] { return CrossPromoManager::Instance() && CrossPromoManager::Instance()->IsLoaded(); }, 2);
    };
    ASSERT_TRUE(bring());
    auto& banner = Instantiate(game.GetProgram().GetSceneContainer(),
                               game.GetWorld().Get<Resources>().Get<Template>("Map/Banner")->Object());
    game.Frames(2);
    EXPECT_TRUE(banner.Child("Body")->ActiveInScene());
    banner.Get<CrossPromoObject>()->OnClick();
    EXPECT_EQ("https://boat.test", game.GetOutside().GetDevice().Requests().back().Text);

    auto offer = [&] {
        CrossPromoWindowStarterTransitions transitions(game.Get<ui::WindowsController>());
        CrossPromoWindowStarter(transitions, game.Get<framework::IDataService>(), game.Get<Random>()).Start();
        return game.GetOutside().GetStore().Get("shows.2.boat");
    };
    game.Expect("CrossPromoWindowManager");  // no installer binds it
    EXPECT_EQ("1", offer()) << "the first chance counts";
    EXPECT_EQ("1", offer()) << "once in a run";
    game.Quit(), game.Start();
    game.Seconds(1);
    game.GetWorld().Get<Resources>().Table<app::Links>("Links")->Promotion = "http://games.test/";
    game.Get<Web>().Serve("http://games.test/manifest2.json", [](const WebRequest&) {
        return WebAnswer{.Outcome = WebAnswer::End::Answered, .Status = 200, .Body = R"({"Ver":"2","Frequency":3,
            "Apps":[{"Package":"boat","AppItems":[{"Language":"English","Picture":"boat"}]}]})"};
    });
    EXPECT_TRUE(bring()) << "its picture is on the disk";
    EXPECT_EQ(1, pictures);
}
