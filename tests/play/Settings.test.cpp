// What the player sets, by touches and by keys: at once, found again, and however he leaves.

#include "engine/audio/Audio.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/render/Graphics.h"
#include "engine/render/Window.h"
#include "engine/scene/Scenes.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/settings/GraphicsChange.h"
#include "game/app/settings/Links.h"
#include "game/menus/settings/SettingsSaved.h"
#include "game/menus/settings/SocialButtonSettings.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using framework::Language;

namespace {

struct Player : AfterStory {
    using AfterStory::AfterStory;
    app::GameSettings& Settings() { return Get<app::GameSettings>(); }
    void Slide(const std::string& slider, float share) {  // from its middle
        const Rect room = At(slider).Get<Rectangle>()->LocalRect();
        const Vector2 middle = Finger::PlaceOf(At(slider));
        const float scale = GetWorld().Get<Window>().Size().x / 1280;
        Finger().Down(middle), Frames(1);
        Finger().Move(middle + Vector2{(share - 0.5f) * room.width * scale, 0}), Frames(1);
        Finger().Up(), Frames(2);
    }
    std::string Read(const std::string& path) { return At(path).Get<Text>()->GetText(); }
    bool Reaches(const std::string& scene) {
        return Until([&] { return GetWorld().Get<Scenes>().Active().Name() == scene; });
    }
};

}  // namespace

TEST(SettingsWindow, InTheMenuTellsAndKeepsWhatIsSet) {
    Player game({.Scene = "Map"});
    game.Settings().SetLanguage(Language::English);
    PassFirstScreens(game);
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("PrivacyUpdateWindow"); }));
    game.Seconds(0.5);
    game.Tap("PrivacyUpdateWindow/Main/Buttons/Accept");
    game.Seconds(2);
    game.Tap("MainScreen2/Settings");
    game.Screenshots("settings-menu");
    EXPECT_FALSE(game.IsOpen("Pause/Main/Ways/NewGame"));
    EXPECT_FALSE(game.IsOpen("Pause/Main/Ways/Menu"));

    const float sensitivity = game.Settings().Sensitivity();
    game.Tap("Pause/Main/Music/On");
    game.Tap("Pause/Main/Fps/To60");
    game.Tap("Pause/Main/Attack/Modes/Manual");
    game.Slide("Pause/Main/Sound/Slider", 0.25f);
    game.Tap("Pause/Main/Sound/On"), game.Tap("Pause/Main/Sound/Off");  // as loud as before
    game.Slide("Pause/Main/Graphics/Slider", 0.98f);
    game.Tap("Pause/Main/Language/Forward");
    game.Tap("Pause/Main/Copy");
    EXPECT_EQ(0, game.Settings().Volume2());
    EXPECT_TRUE(game.IsOpen("Pause/Main/Music/Off"));
    EXPECT_TRUE(game.Settings().Fps());
    EXPECT_NEAR(0.25f, game.Settings().Volume1(), 0.1f);
    EXPECT_EQ("Русский", game.Read("Pause/Main/Language/Name"));
    EXPECT_EQ("наивысшее", game.Read("Pause/Main/Graphics/Now"));
    EXPECT_EQ(game.GetOutside().GetDevice().Id(), game.GetOutside().GetDevice().Clipboard());
    EXPECT_EQ("Скопировано", game.Read("Pause/Main/Copy/Text"));
    EXPECT_EQ(sensitivity, game.Settings().Sensitivity()) << "nobody has touched it";
    game.Screenshots("settings-menu-set");
    game.Slide("Pause/Main/Sensitivity/Slider", 0.8f);
    EXPECT_NEAR(4.9f, game.Settings().Sensitivity(), 0.5f);

    auto saved = game.Hear<menus::SettingsSaved>();
    auto told = game.Hear<app::GraphicsChange>();
    const int before = game.GetWorld().Get<Graphics>().Quality();
    game.Finger().Tap(game.At("Pause/Main/Close"));
    game.Frames(5);
    EXPECT_EQ(before, game.GetWorld().Get<Graphics>().Quality());
    game.PressBack();
    game.PressBack();
    EXPECT_EQ(4, game.GetWorld().Get<Graphics>().Quality());
    EXPECT_EQ(1u, told->size());
    EXPECT_EQ(1u, saved->size());
    EXPECT_TRUE(game.IsOpen("MainScreen2"));
    EXPECT_FALSE(game.IsOpen("Pause"));

    game.Kill();
    game.Start();
    game.Seconds(1);
    EXPECT_EQ(0, game.Settings().Volume2());
    EXPECT_TRUE(game.Settings().Fps());
    EXPECT_EQ(actions::EAttackMode{}, game.Settings().AttackMode());
    EXPECT_EQ(Language::Russian, game.Settings().Language());
    EXPECT_NEAR(4.9f, game.Settings().Sensitivity(), 0.5f);
    EXPECT_EQ(4, game.GetWorld().Get<Graphics>().Quality());
}

TEST(SettingsWindow, OnTheRaftIsSilentAndLeadsToTheMenu) {
    Player game;
    game.WaitForRaft();
    auto& audio = game.GetWorld().Get<Audio>();
    game.PressKey("P");
    game.Tap("Dashboard/Main/Buttons/Settings");
    game.Seconds(0.5);
    EXPECT_EQ(0, audio.Volume());
    game.Screenshots("settings-raft");
    game.PressBack();
    EXPECT_TRUE(game.IsOpen("Dashboard"));
    game.PressBack();
    game.Seconds(1.5);  // until then he may still mean that window

    game.PressBack();  // by keys alone
    game.Screenshots("exit-with-settings");
    game.PressKey("P");
    ASSERT_TRUE(game.IsOpen("Pause"));
    EXPECT_EQ(0, audio.Volume());
    game.Slide("Pause/Main/Sound/Slider", 0.3f);
    game.Seconds(0.5);
    EXPECT_EQ(1, audio.Volume()) << "he hears what he sets";
    game.Tap("Pause/Main/Language/Forward");
    game.Slide("Pause/Main/Graphics/Slider", 0.02f);
    game.Tap("Pause/Main/Ways/Menu");
    game.Screenshot("settings-to-menu");
    game.Tap("YesNoPopup/Main/Buttons/No");
    EXPECT_TRUE(game.IsOpen("Pause"));
    game.Tap("Pause/Main/Ways/Menu");
    game.Finger().Tap(game.At("YesNoPopup/Main/Buttons/Yes"));
    ASSERT_TRUE(game.Reaches("Map"));
    EXPECT_TRUE(app::SaveFlags::IsContinue);
    game.Seconds(1);
    EXPECT_EQ(1, audio.Volume());
    EXPECT_NEAR(0.3f, game.Settings().Volume1(), 0.1f);
    EXPECT_EQ(1, game.Settings().Graphics());
    EXPECT_EQ(0, game.GetWorld().Get<Graphics>().Quality());

    PassFirstScreens(game);
    game.Tap("PrivacyUpdateWindow/Main/Buttons/Accept", 2);
    game.Finger().Tap(game.At("MainScreen2/Panels/Play"));
    ASSERT_TRUE(game.Reaches("Game")) << "and back";
    game.WaitForRaft();
    game.PressBack(), game.PressKey("P");
    game.Tap("Pause/Main/Ways/NewGame");
    game.Screenshots("new-game-russian");
    game.Tap("YesNoPopup/Main/Buttons/No");
    game.Finger().Tap(game.At("Pause/Main/Ways/Menu"));
    game.Seconds(0.4);
    game.Finger().Tap(game.At("YesNoPopup/Main/Buttons/Yes"));
    ASSERT_TRUE(game.Reaches("Map"));
    game.Seconds(3);
    game.Tap("MainScreen2/Settings");
    game.Tap("Pause/Main/Music/On");
    game.Quit(), game.Start();
    game.Seconds(1);
    EXPECT_EQ(0, game.Settings().Volume2()) << "the program was closed with the window open";
}

TEST(SettingsWindow, PagesShowWhereThereAreAny) {
    Player game;
    game.Get<menus::SocialButtonSettings>().SocialButtons = {{"Vk", "https://vk.test", "Talk"},
                                                             {"Facebook", "https://face.test", "Person"},
                                                             {"Discord", "https://discord.test", "Talk"}};
    game.GetWorld().Get<Resources>().Table<app::Links>("Links")->Store = "https://store.test";
    game.WaitForRaft();
    game.PressBack();
    game.PressKey("P");
    game.Screenshot("settings-pages");
    EXPECT_TRUE(game.IsOpen("Pause/Main/Pages/Facebook"));
    EXPECT_FALSE(game.IsOpen("Pause/Main/Pages/Vk"));
    EXPECT_FALSE(game.IsOpen("Pause/Main/Pages/Instagram"));
    game.Tap("Pause/Main/Pages/Discord");
    game.Tap("Pause/Main/Pages/Rate");
    game.Tap("Pause/Main/Data");  // what he has agreed to
    const auto& asked = game.GetOutside().GetDevice().Requests();
    ASSERT_EQ(3u, asked.size());
    EXPECT_EQ("https://discord.test", asked[0].Text);
    EXPECT_EQ("https://store.test", asked[1].Text);
    EXPECT_EQ("https://raft.example/privacy", asked[2].Text);
    game.Tap("Pause/Main/Language/Forward");
    EXPECT_TRUE(game.IsOpen("Pause/Main/Pages/Vk"));
    EXPECT_FALSE(game.IsOpen("Pause/Main/Pages/Facebook"));
}
