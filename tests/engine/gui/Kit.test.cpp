/*
 * Writes a window as a few lines of JSON on top of the kit's templates, loads it through Resources
 * and checks its texts, sprites and sizes while it is still inactive, then taps one of its buttons
 * once it is active.
 */
#include "engine/gui/Button.h"
#include "engine/gui/Text.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "tests/engine/gui/Elements.h"

#include <filesystem>
#include <fstream>

using namespace engine;

TEST(Kit, AWindowIsAShortText) {
    namespace fs = std::filesystem;
    const fs::path folder = "build/kit/templates";
    // What an earlier run left has to go, since fs::copy reports an error for a file that is
    // already there.
    fs::remove_all(folder);
    fs::create_directories(folder / "Windows");
    fs::copy("content/templates/Kit", folder / "Kit", fs::copy_options::recursive);
    // The stream is a temporary, so the file is flushed and closed when this statement ends,
    // before anything loads it. In the list for Kit/Buttons a plain string gives a button both its
    // name and its text.
    std::ofstream(folder / "Windows/Kettle.json") << R"({ "use": "Kit/Popup", "with": { "Title": "Kettle" },
        "children": { "Main": { "rect": { "size": [500, 300] }, "children": {
            "Cups": { "use": "Kit/Counter", "with": { "Text": "3" } },
            "Buttons": { "use": "Kit/Buttons", "with": ["Fill", { "name": "Pour", "Sprite": "Kit/ButtonSky" }] }
        } } } })";
    ScreenWorld world;
    world->Get<Resources>().SetFolder("build/kit");
    const auto kettle = world->Get<Resources>().Get<Template>("Windows/Kettle");
    ASSERT_TRUE(kettle);
    SceneObject& window = Instantiate(kettle->Object(), {.Parent = &world.Screen, .Active = false});
    auto text = [&](const char* path) { return window.Child(path)->Get<Text>()->GetText(); };
    EXPECT_EQ("Kettle", text("Main/Title/Text"));
    EXPECT_EQ("3", text("Main/Cups/Text"));
    EXPECT_EQ("Fill", text("Main/Buttons/Fill/Text"));
    EXPECT_EQ("ButtonSky", window.Child("Main/Buttons/Pour")->Get<Image>()->SpriteName());
    EXPECT_EQ((Vector2{1280, 720}), window.GetRectangle()->Size()) << "right in the same call, though not awake";
    EXPECT_EQ((Vector2{500, 300}), window.Child("Main")->GetRectangle()->Size());

    window.SetActive(true);
    world.Frame();
    int poured = 0;
    SceneObject& pour = *window.Child("Main/Buttons/Pour");
    auto& button = pour.Add<Button>();
    button.Clicked.Listen(&button, [&] { ++poured; });
    Finger(*world).Tap(pour);
    // The press and the release of a tap take a frame each.
    world.Frames(2);
    EXPECT_EQ(1, poured);
}
