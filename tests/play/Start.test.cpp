// The way into the game and back, as a player goes it.

#include "engine/scene/Scenes.h"
#include "game/app/startup/Loading.h"
#include "game/app/startup/SplashDownloadWindow.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

bool Reaches(Play& game, const std::string& scene) {
    return game.Until([&] { return game.GetWorld().Get<Scenes>().Active().Name() == scene; });
}

}  // namespace

TEST(Start, FromTheSplashOverTheMenuIntoTheGameAndBack) {
    Play game;
    EXPECT_EQ("Splash", game.GetWorld().Get<Scenes>().Active().Name());
    game.Frames(2);
    EXPECT_TRUE(game.GetWorld().Find<app::SplashDownloadWindow>());
    game.Screenshot("splash");
    ASSERT_TRUE(Reaches(game, "Map"));
    for (const char* scene : {"Game", "Map", "Game"}) {
        auto& loading = game.Get<app::Loading>();
        loading.LoadScene(scene);
        EXPECT_TRUE(loading.Object().Active());
        ASSERT_TRUE(Reaches(game, scene));
        ASSERT_TRUE(game.Until([&] { return !loading.Object().Active(); }));
        game.Seconds(1);
    }
    for (const LogMessage& message : game.Log())
        EXPECT_TRUE(message.Kind == LogKind::Log || message.Kind == LogKind::Warning) << message.Text;
}
